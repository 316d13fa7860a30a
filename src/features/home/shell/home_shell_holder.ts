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

/** What the back key does on the main page. */
export type BackOutcome = "opensHome" | "warns" | "leaves";

/** A second press this soon is the same press; after the longest pause it is a first one again. */
const [shortestPause, longestPause] = [200, 1200];

/** Which of its pages the main page shows. */
export class HomeShellHolder extends StateHolder<HomeShellState> {
  #lastBackPress = 0;

  constructor() {
    super({ tab: "home", opened: ["home"], slides: false });
    const followSession = () => {
      if (!signedInNotifier.value) this.#closeFavorites();
    };
    this.atClose(signedInNotifier.subscribe(followSession));
  }

  selectTab(tab: HomeTab): void {
    const distance = homeTabs.indexOf(tab) - homeTabs.indexOf(this.state.tab);
    if (distance === 0) return;
    const opened = this.state.opened.includes(tab) ? this.state.opened : [...this.state.opened, tab];
    this.emit({ tab, opened, slides: Math.abs(distance) === 1 });
  }

  /** Nobody but a signed-in user has any. */
  #closeFavorites(): void {
    if (this.state.tab === "favorites") this.selectTab("home");
    this.emit({ ...this.state, opened: this.state.opened.filter((tab) => tab !== "favorites") });
  }

  pressBack(): BackOutcome {
    if (this.state.tab !== "home") {
      this.selectTab("home");
      return "opensHome";
    }
    const pause = Date.now() - this.#lastBackPress;
    if (pause >= shortestPause && pause <= longestPause) return "leaves";
    this.#lastBackPress = Date.now();
    return "warns";
  }
}
