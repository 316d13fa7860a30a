import { debugPrint } from "./debug_print";
import { sendErrorReport } from "./error_reporting";
import { isExpected } from "./expected_error";

/** For errors that a catch block has dealt with. A fault of the app's is reported all the same. */
export function handleGlobalException(error: unknown): void {
  debugPrint("handleException begin");
  debugPrint(String(error));
  debugPrint((error instanceof Error && error.stack) || "no stack trace");
  debugPrint("handleException end");
  if (!isExpected(error)) sendErrorReport(error);
}
