import { handleGlobalException } from "../core/logging/handle_global_exception";
import { waitForInternet } from "../platform/connectivity/connectivity";

const longestPause = 10 * 60_000;

/**
 * Begins again, after ever longer pauses, what a bad connection or a busy host has kept from its end. Phones that have
 * failed in the same second don't all come back in one.
 */
export async function tryUntilDone<Result>(task: () => Promise<Result>): Promise<Result> {
  for (let pause = 5000; ; pause = Math.min(2 * pause, longestPause)) {
    try {
      return await task();
    } catch (error) {
      handleGlobalException(error);
      await new Promise((resolve) => setTimeout(resolve, pause * (1 - Math.random() / 2)));
      await waitForInternet();
    }
  }
}
