import { handleGlobalException } from "../../../core/logging/handle_global_exception";
import type { AppUser } from "../../../core/session/app_user";
import { loadSavedUser, savedUserNotifier } from "../../../core/session/saved_user";
import { hasAccessToken } from "../../../core/session/session_tokens";
import { signedInNotifier } from "../../../core/session/signed_in_notifier";
import { StateHolder } from "../../../core/state/state_holder";
import { AccountRepository } from "../account_repository";

interface ProfileState {
  readonly signedIn: boolean;
  readonly user?: AppUser;
  /** The last known total. */
  readonly points: number;
}

const signedOut: ProfileState = { signedIn: false, points: 0 };

/** Who is signed in, as the profile page shows it. */
export class ProfileHolder extends StateHolder<ProfileState> {
  readonly #repository = new AccountRepository();

  constructor() {
    super(hasAccessToken() ? { signedIn: true, user: loadSavedUser(), points: 0 } : signedOut);
    const followSession = () => {
      if (signedInNotifier.value) void this.refresh();
      else this.emit(signedOut);
    };
    const followUser = () => {
      const user = loadSavedUser();
      if (user && this.state.signedIn) this.emit({ ...this.state, user });
    };
    this.atClose(signedInNotifier.subscribe(followSession));
    this.atClose(savedUserNotifier.subscribe(followUser));
  }

  /** Shows the user as he is known, then he and his points as the service has them, if it answers. */
  async refresh(): Promise<void> {
    if (!hasAccessToken()) {
      this.emit(signedOut);
      return;
    }
    this.emit({ ...this.state, signedIn: true, user: loadSavedUser() });
    this.#repository.refreshSavedUser().catch(handleGlobalException);
    const points = await this.#repository.readPoints().catch(() => this.state.points);
    if (this.state.signedIn) this.emit({ ...this.state, points });
  }
}
