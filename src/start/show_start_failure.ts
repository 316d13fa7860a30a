import { reportCaughtError, setUpErrorReporting } from "../core/logging/error_reporting";

/** For an error that leaves no screen standing: the splash is back, and offers another try. */
export function showStartFailure(error: unknown): void {
  reportCaughtError(error);
  void setUpErrorReporting();
  document.getElementById("splash")!.className = "failed";
}
