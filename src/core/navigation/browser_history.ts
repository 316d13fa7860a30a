import type { HistoryPort } from "./history_stack";

/** The browser's own history. Each entry keeps its depth, which also outlives a reload. */
export const browserHistory: HistoryPort = {
  get depth() {
    const { state } = window.history;
    return typeof state?.depth === "number" ? state.depth : 0;
  },
  push(depth) {
    window.history.pushState({ depth }, "");
  },
  go(steps) {
    window.history.go(steps);
  },
  leave() {
    window.history.back();
  },
  onMoved(listener) {
    window.addEventListener("popstate", listener);
    return () => window.removeEventListener("popstate", listener);
  },
};
