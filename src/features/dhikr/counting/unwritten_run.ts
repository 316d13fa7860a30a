import { findDataOwner } from "../../../core/session/data_owner";
import type { CountingSession } from "./counting_session";

/** A run and its row, once it has one. */
export interface OpenRun {
  id?: number;
  session: CountingSession;
  /** The taps that its row had when this window last read or wrote it; unknown after a write that has failed. */
  stored?: number;
}

const storageKey = "unwritten_run";

/**
 * The database takes its writes a moment later and loses them with the page. So whoever has one under way keeps the run
 * here when the page ends, which takes no time.
 */
export function keepUnwrittenRun(run: OpenRun, owner: number | undefined): void {
  // Android's views, in which other apps show a link, may have none.
  globalThis.localStorage?.setItem(storageKey, JSON.stringify({ ...run, owner, keptAt: Date.now() / 1000 }));
}

/**
 * The run that a page left behind, unless the newest row (its seconds since the epoch) has been written after it.
 * Another user's waits for him.
 */
export function takeUnwrittenRun(newestRow: number): OpenRun | undefined {
  const kept = globalThis.localStorage?.getItem(storageKey);
  if (!kept) return undefined;
  const { keptAt, owner, ...run } = JSON.parse(kept);
  if (owner !== undefined && owner !== findDataOwner()) return undefined;
  localStorage.removeItem(storageKey);
  return keptAt >= newestRow ? run : undefined;
}
