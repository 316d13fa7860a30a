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
  letLeave() {
    const { older = 0 } = readEntry();
    if (older > 0) window.history.go(-older);
  },
  onMoved(listener) {
    window.addEventListener("popstate", listener);
    return () => window.removeEventListener("popstate", listener);
  },
  onTap(listener) {
    window.addEventListener("click", listener, true);
    return () => window.removeEventListener("click", listener, true);
  },
};

/** How many entries the app has made up to the present one. */
export function countEntries(): number {
  const { depth = 0, older = 0 } = readEntry();
  return older + depth + 1;
}

/** Tells a page, before its first screen opens, that it has come in the place of one with so many entries. */
export function followEntries(older: number): void {
  window.history.replaceState({ ...window.history.state, older }, "");
}
