import type { HistoryPort } from "./history_stack";

/** What each entry keeps, also over a reload. */
interface EntryState {
  readonly depth: number;
  /** How many entries lie below that another page of the app has left: whoever leaves the app goes past them. */
  readonly older?: number;
}

const readEntry = (): Partial<EntryState> => window.history.state ?? {};

/** The browser's own history. */
export const browserHistory: HistoryPort = {
  get depth() {
    return readEntry().depth ?? 0;
  },
  push(depth) {
    window.history.pushState({ depth, older: readEntry().older } satisfies EntryState, "");
  },
  go(steps) {
    window.history.go(steps);
  },
  leave() {
    window.history.go(-1 - (readEntry().older ?? 0));
  },
  onMoved(listener) {
    window.addEventListener("popstate", listener);
    return () => window.removeEventListener("popstate", listener);
  },
};

/** How many entries the app has made up to the present one. */
export function countEntries(): number {
  const { depth = 0, older = 0 } = readEntry();
  return older + depth + 1;
}

/** Tells a page, before its first screen opens, that it has come in the place of one with so many entries. */
export function followEntries(older: number): void {
  // With nothing before them, the first of them is as far as one gets.
  const passed = Math.min(older, window.history.length - 2);
  window.history.replaceState({ ...window.history.state, older: passed }, "");
}
