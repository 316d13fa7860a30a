import { appVersionInfo, buildSettings } from "../build_settings";
import { getDeviceId } from "../session/device_id";
import { loadSavedUser } from "../session/saved_user";
import { readErrorReportKey } from "./error_report_key";
import { handleGlobalException } from "./handle_global_exception";

let address: URL | undefined;

/** Begins to report errors, over https only. Without an address they are reported to nobody. */
export function setUpErrorReporting(): void {
  const url = URL.parse(readErrorReportKey() ?? buildSettings.errorReportAddress ?? "");
  address = url?.protocol === "https:" ? url : undefined;
}

/** For an error that nothing has caught. A report that does not arrive is lost. */
export function reportZoneError(error: unknown): void {
  if (address) void sendReport(address, error).catch(() => {});
}

/** For an error that was caught and yet should not have come. */
export function reportCaughtError(error: unknown): void {
  handleGlobalException(error);
  reportZoneError(error);
}

/** Reports what escapes every catch block of the page. The browser itself shows it on the console. */
export function installErrorHook(): void {
  window.addEventListener("error", ({ error, message }) => reportZoneError(error ?? message));
  window.addEventListener("unhandledrejection", ({ reason }) => reportZoneError(reason));
}

async function sendReport(to: URL, error: unknown): Promise<void> {
  const report = {
    message: String(error),
    stack: error instanceof Error ? error.stack : undefined,
    time: new Date().toISOString(),
    environment: "Production",
    version: appVersionInfo.name,
    build: appVersionInfo.build,
    // Whom it is about: no more than these two ids.
    userId: loadSavedUser()?.id,
    deviceId: getDeviceId(),
  };
  const headers = { "Content-Type": "application/json" };
  const body = JSON.stringify(report);
  await fetch(to, { method: "POST", headers, body, credentials: "omit", keepalive: true });
}
