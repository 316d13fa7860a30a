import { ApiClient } from "../api/api_client";
import { buildApiUrl } from "../api/api_url";
import type { JsonRecord } from "../api/json_record";
import { readAnswerList } from "../api/read_answer";
import { serviceRegistry } from "../registry/service_registry";

/**
 * All that the service has of something, to replace what the phone has. An answer without a list, or with one of which
 * nothing can be used, must not empty that.
 */
export async function fetchList<Item>(
  path: string,
  read: (item: JsonRecord) => Item | undefined,
): Promise<Item[]> {
  const url = buildApiUrl(path, { lang: true });
  const { json } = await serviceRegistry.get(ApiClient).getApiRequest(url, { log: "errors" });
  const items = readAnswerList(json, read);
  if (items.length === 0 && json.list("data")!.length > 0) throw new Error(`Nothing of ${path} can be used`);
  return items;
}
