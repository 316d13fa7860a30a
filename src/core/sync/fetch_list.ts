import { ApiClient } from "../api/api_client";
import { buildApiUrl } from "../api/api_url";
import type { JsonRecord } from "../api/json_record";
import { readAnswerList } from "../api/read_answer";
import { serviceRegistry } from "../registry/service_registry";

/** All that the service has of something, to replace what the phone has. An answer without a list must not empty that. */
export async function fetchList(path: string): Promise<JsonRecord[]> {
  const url = buildApiUrl(path, { lang: true });
  const { json } = await serviceRegistry.get(ApiClient).getApiRequest(url, { log: "errors" });
  return readAnswerList(json, (item) => item);
}
