import { isForWantOfRoom } from "../../platform/database/database";

/** What goes wrong without a fault of the app's: a request that fails, or a wish that can't be met. */
export class ExpectedError extends Error {}

/** The errors by which a browser says that it may not, can't get or has broken off what the app wants. */
const refusals = [
  "AbortError",
  "EncodingError",
  "NetworkError",
  "NotAllowedError",
  "NotReadableError",
  "NotSupportedError",
  "SecurityError",
  "TimeoutError",
];

/**
 * Browsers have no name for what a bad connection keeps from them, only words, each its own. These all have a blank,
 * unlike the names that a fault in the code brings into its message, such as `reading 'connection'`.
 */
const lostOnItsWay = new RegExp(
  [
    "failed to fetch|network error|NetworkError: |fetching the script", // Chromium
    "NetworkError when|input stream|exceeds response|loading dynamically imported|error during installation", // Firefox
    "load failed|timed out|(network|internet) connection|importing a module|valid JavaScript MIME", // Safari
    "database connection|connection to indexed", // All, of stored data that the phone has closed
    "unable to preload|did not start", // Vite and the app's workers
  ].join("|"),
  "i",
);

/** Whether nobody needs to look for the cause in the app's code. */
export const isExpected = (error: unknown): boolean =>
  error instanceof ExpectedError ||
  isForWantOfRoom(error) ||
  (error instanceof Error && (refusals.includes(error.name) || lostOnItsWay.test(error.message)));
