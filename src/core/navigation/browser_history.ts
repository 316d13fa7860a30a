import type { HistoryPort } from "./history_stack";

/** What each entry keeps, also over a reload. */
interface EntryState {
  readonly depth: number;
  /** How many entries lie below that another page of the app has left: whoever leaves the app goes past them. */
  readonly older?: number;
}

const readEntry = (): Partial<EntryState> => window.history.state ?? {};

/**
 * How many entries the browser still has to go. In a window that the phone had closed, they load the app once more on
 * the way.
 */
let way = 0;
/** Looks whether the browser has arrived. */
let lookout: ReturnType<typeof setInterval> | undefined;

/** The browser's own history. */
export const browserHistory: HistoryPort = {
  get depth() {
    return readEntry().depth ?? 0;
  },
  push(depth) {
    window.history.pushState({ depth, older: readEntry().older } satisfies EntryState, "");
  },
  go(steps) {
    way = steps;
    const goal = this.depth + steps;
    window.history.go(steps);
    // Chromium goes there without telling when a window is opened at once, such as that of a payment.
    lookout = setInterval(() => {
      if (this.depth === goal) window.dispatchEvent(new PopStateEvent("popstate"));
    }, 100);
  },
  letLeave() {
    const { older = 0 } = readEntry();
    if (older === 0) return;
    way = -older;
    window.history.go(way);
  },
  onMoved(listener) {
    const arrive = () => {
      clearInterval(lookout);
      way = 0;
      listener();
    };
    window.addEventListener("popstate", arrive);
    return () => window.removeEventListener("popstate", arrive);
  },
  onTap(listener) {
    window.addEventListener("click", listener, true);
    return () => window.removeEventListener("click", listener, true);
  },
};

/** How many entries the app has made up to the present one, or to the one that the browser is on its way to. */
export function countEntries(): number {
  const { depth = 0, older = 0 } = readEntry();
  return older + depth + way + 1;
}

/** Tells a page, before its first screen opens, that it has come in the place of one with so many entries. */
export function followEntries(older: number): void {
  window.history.replaceState({ ...window.history.state, older }, "");
}
