import { parseSecureAddress } from "../links/parse_secure_address";
import { readErrorReportKey } from "./error_report_key";
import { type Report, sendErrorReport, sendReportsBy } from "./error_reporting";
import { handleGlobalException } from "./handle_global_exception";

/**
 * Begins to report errors, also those of before, if the service has handed out a key for that. It never fails:
 * what keeps it from reporting is not worth a word to the user.
 */
export async function setUpErrorReporting(): Promise<void> {
  let send: Report = () => {};
  try {
    const key = parseSecureAddress(readErrorReportKey());
    if (key) send = (await import("./error_report_client")).openErrorReportClient(key.href);
  } catch (error) {
    handleGlobalException(error);
  }
  sendReportsBy(send);
}

/** Reports what escapes every catch block of the page. The browser itself shows it on the console. */
export function installErrorHook(): void {
  window.addEventListener("error", ({ error, message }) => sendErrorReport(error ?? message));
  window.addEventListener("unhandledrejection", ({ reason }) => sendErrorReport(reason));
}
