import { handleGlobalException } from "./handle_global_exception";

export type Report = (error: unknown) => void;

/** What came before the app knew whether errors are reported. */
const waiting: unknown[] = [];
const mostWaiting = 20;
let report: Report = (error) => {
  if (waiting.length < mostWaiting) waiting.push(error);
};

/** From now on, and for what has waited until now. */
export function sendReportsBy(send: Report): void {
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
