import { buildSettings } from "../build_settings";
import { readErrorReportKey } from "./error_report_key";
import type { ErrorReporter, ReportIdentity } from "./error_reporter";
import { handleGlobalException } from "./handle_global_exception";
import { HttpErrorReporter } from "./http_error_reporter";

let reporter: ErrorReporter | undefined;

/**
 * Starts the reporter when there is an address to report to; without one, errors are reported to nobody.
 * The settings store must be registered by then.
 */
export function setUpErrorReporting(readIdentity: () => ReportIdentity): void {
  try {
    const address = readErrorReportKey() ?? buildSettings.errorReportAddress;
    reporter = address ? new HttpErrorReporter(address, readIdentity) : undefined;
  } catch (error) {
    handleGlobalException(error);
  }
}

/** For an error that nothing has caught. */
export function reportZoneError(error: unknown): void {
  reporter?.capture(error);
}

/** Reports what escapes every catch block of the page. The browser itself shows it on the console. */
export function installErrorHook(): void {
  window.addEventListener("error", ({ error, message }) => reportZoneError(error ?? message));
  window.addEventListener("unhandledrejection", ({ reason }) => reportZoneError(reason));
}
