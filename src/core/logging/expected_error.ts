import { isForWantOfRoom } from "../../platform/database/database";

/** What goes wrong without a fault of the app's: a request that fails, or a wish that can't be met. */
export class ExpectedError extends Error {}

/** The errors by which a browser says that it may not, can't get or has broken off what the app wants. */
const refusals = [
  "AbortError",
  "NetworkError",
  "NotAllowedError",
  "NotReadableError",
  "NotSupportedError",
  "SecurityError",
  "TimeoutError",
];

/**
 * Browsers have no name for what a bad connection keeps from them, only words, each its own. A worker whose script is
 * lost just doesn't start.
 */
const lostOnItsWay =
  /Failed to fetch|network ?error|Load failed|connection|timed out|loading dynamically imported|Importing a module|Unable to preload|fetching the script|did not start/i;

/** Whether nobody needs to look for the cause in the app's code. */
export const isExpected = (error: unknown): boolean =>
  error instanceof ExpectedError ||
  isForWantOfRoom(error) ||
  (error instanceof Error && (refusals.includes(error.name) || lostOnItsWay.test(error.message)));
