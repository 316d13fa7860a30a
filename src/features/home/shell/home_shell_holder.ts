import { signedInNotifier } from "../../../core/session/signed_in_notifier";
import { StateHolder } from "../../../core/state/state_holder";

export const homeTabs = ["home", "content", "favorites", "profile"] as const;
export type HomeTab = (typeof homeTabs)[number];

interface HomeShellState {
  readonly tab: HomeTab;
  /** These stay as they are while another is shown. */
  readonly opened: readonly HomeTab[];
  /** Whether the page slides in, as one does that lies beside the last. */
  readonly slides: boolean;
}

/** Which of its pages the main page shows. */
export class HomeShellHolder extends StateHolder<HomeShellState> {
  constructor() {
    super({ tab: "home", opened: ["home"], slides: false });
    const followSession = () => {
      if (!signedInNotifier.value) this.#closeFavorites();
    };
    this.atClose(signedInNotifier.subscribe(followSession));
  }

  selectTab(tab: HomeTab): void {
    const distance = homeTabs.indexOf(tab) - homeTabs.indexOf(this.state.tab);
    if (distance !== 0) this.#show(tab, Math.abs(distance) === 1);
  }

  /** Goes to the tab beside, where there is one. */
  turn(step: 1 | -1): void {
    const tabs = homeTabs.filter((tab) => tab !== "favorites" || signedInNotifier.value);
    const next = tabs[tabs.indexOf(this.state.tab) + step];
    if (next) this.#show(next, true);
  }

  #show(tab: HomeTab, slides: boolean): void {
    const opened = this.state.opened.includes(tab) ? this.state.opened : [...this.state.opened, tab];
    this.emit({ tab, opened, slides });
  }

  /** Nobody but a signed-in user has any. */
  #closeFavorites(): void {
    if (this.state.tab === "favorites") this.selectTab("home");
    this.emit({ ...this.state, opened: this.state.opened.filter((tab) => tab !== "favorites") });
  }

  /** Goes to the first page and says whether another was shown. */
  openHome(): boolean {
    const isElsewhere = this.state.tab !== "home";
    this.selectTab("home");
    return isElsewhere;
  }
}
