import { debugPrint } from "./debug_print";

/** For errors that a catch block has dealt with: it only prints them. */
export function handleGlobalException(error: unknown): void {
  debugPrint("handleException begin");
  debugPrint(String(error));
  debugPrint((error instanceof Error && error.stack) || "no stack trace");
  debugPrint("handleException end");
}
