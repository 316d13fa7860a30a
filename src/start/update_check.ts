import { ApiClient } from "../core/api/api_client";
import { buildApiUrl } from "../core/api/api_url";
import { appVersionInfo } from "../core/build_settings";
import { removeErrorReportKey, saveErrorReportKey } from "../core/logging/error_report_key";
import { serviceRegistry } from "../core/registry/service_registry";
import { SettingsStore } from "../core/settings/settings_store";

/** A newer build that the service offers. */
export interface AppUpdate {
  readonly link?: string;
  /** This build is too old to go on with. */
  readonly forced: boolean;
}

/** Asks the service for its newest build, and gives it when it is newer than this one. */
export async function checkAppUpdate(): Promise<AppUpdate | undefined> {
  const url = buildApiUrl("application/applicationApi/getLastVersion/");
  const answer = await serviceRegistry.get(ApiClient).getApiRequest(url, { query: { os: 1 } });
  const data = answer.json.record("data");

  const reportKey = data.text("sentry_token");
  await (reportKey === undefined ? removeErrorReportKey() : saveErrorReportKey(reportKey));

  const newest = Number(data.text("version"));
  if (!Number.isSafeInteger(newest)) return undefined;
  await serviceRegistry.get(SettingsStore).write("LAST_VERSION", newest);
  if (newest <= appVersionInfo.build) return undefined;
  return { link: data.text("link"), forced: (data.integer("require_for") ?? 0) >= appVersionInfo.build };
}
