import { appVersionInfo } from "../build_settings";
import type { ErrorReporter, ReportIdentity } from "./error_reporter";

/** Posts each error as JSON to one address. A report that does not arrive is lost. */
export class HttpErrorReporter implements ErrorReporter {
  readonly #address: URL;
  readonly #readIdentity: () => ReportIdentity;

  constructor(address: string, readIdentity: () => ReportIdentity) {
    this.#address = new URL(address);
    if (this.#address.protocol !== "https:") throw new Error("Errors are reported over https only");
    this.#readIdentity = readIdentity;
  }

  capture(error: unknown): void {
    void this.#send(error).catch(() => {});
  }

  async #send(error: unknown): Promise<void> {
    const report = {
      message: String(error),
      stack: error instanceof Error ? error.stack : undefined,
      time: new Date().toISOString(),
      environment: "Production",
      version: appVersionInfo.name,
      build: appVersionInfo.build,
      ...this.#readIdentity(),
    };
    const body = JSON.stringify(report);
    const headers = { "Content-Type": "application/json" };
    await fetch(this.#address, { method: "POST", headers, body, credentials: "omit", keepalive: true });
  }
}
