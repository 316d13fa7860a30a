import { createRequestFailureFromException, type RequestFailure } from "../../../core/api/api_error";
import { signedInNotifier } from "../../../core/session/signed_in_notifier";
import { Notifier } from "../../../core/state/notifier";
import { StateHolder } from "../../../core/state/state_holder";
import { OrganisationRepository } from "../organisation_repository";
import type { Organisation } from "../records/organisation";

interface FollowState {
  readonly isFollowed: boolean;
  readonly followers: number;
}

/** Tells every open page of an organisation that the user follows it, or no longer does. */
const followChanges = new Notifier<{ readonly id: number; readonly isFollowed: boolean } | undefined>(
  undefined,
);

/** Milliseconds in which two taps are one. */
const doubleTap = 500;

/** Whether the user follows an organisation. It shows at once, and goes back when the service refuses. */
export class FollowHolder extends StateHolder<FollowState> {
  readonly #id: number;
  #changedAt = Number.NEGATIVE_INFINITY;
  #isSending = false;

  constructor({ id, isFollowed, followers }: Pick<Organisation, "id" | "isFollowed" | "followers">) {
    super({ isFollowed, followers });
    this.#id = id;
    this.atClose(followChanges.subscribe(this.#show));
    this.atClose(signedInNotifier.subscribe(this.#readAnew));
  }

  /** A user who signs in meanwhile may follow it already. */
  readonly #readAnew = async (): Promise<void> => {
    const changedAt = this.#changedAt;
    const isFollowed = signedInNotifier.value && (await new OrganisationRepository().readFollowed(this.#id));
    if (isFollowed !== undefined && changedAt === this.#changedAt) this.emit({ ...this.state, isFollowed });
  };

  /** Gives what went wrong. */
  async toggle(): Promise<RequestFailure | undefined> {
    if (this.#isSending || performance.now() - this.#changedAt < doubleTap) return undefined;
    const id = this.#id;
    const isFollowed = !this.state.isFollowed;
    this.#isSending = true;
    this.#changedAt = performance.now();
    followChanges.value = { id, isFollowed };
    try {
      await new OrganisationRepository().setFollowed(id, isFollowed);
      return undefined;
    } catch (error) {
      followChanges.value = { id, isFollowed: !isFollowed };
      return createRequestFailureFromException(error);
    } finally {
      this.#isSending = false;
    }
  }

  readonly #show = (): void => {
    const { id, isFollowed } = followChanges.value!;
    const { followers, ...shown } = this.state;
    if (id !== this.#id || isFollowed === shown.isFollowed) return;
    this.emit({ isFollowed, followers: followers + (isFollowed ? 1 : -1) });
  };
}
