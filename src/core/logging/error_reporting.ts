import { parseSecureAddress } from "../links/parse_secure_address";
import { readErrorReportKey } from "./error_report_key";
import { handleGlobalException } from "./handle_global_exception";

type Report = (error: unknown) => void;

/** What came before the app knew whether errors are reported. */
const waiting: unknown[] = [];
const mostWaiting = 20;
const wait: Report = (error) => {
  if (waiting.length < mostWaiting) waiting.push(error);
};
let report = wait;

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
  report = send;
  waiting.splice(0).forEach(send);
}

/** Before it is known whether errors are reported, it waits. One that does not arrive is lost. */
export function sendErrorReport(error: unknown): void {
  report(error);
}

/** For an error that was caught and yet should not have come. */
export function reportCaughtError(error: unknown): void {
  handleGlobalException(error);
  sendErrorReport(error);
}

/** Reports what escapes every catch block of the page. The browser itself shows it on the console. */
export function installErrorHook(): void {
  window.addEventListener("error", ({ error, message }) => sendErrorReport(error ?? message));
  window.addEventListener("unhandledrejection", ({ reason }) => sendErrorReport(reason));
}
