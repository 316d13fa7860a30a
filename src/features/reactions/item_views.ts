import { ApiClient } from "../../core/api/api_client";
import { buildApiUrl } from "../../core/api/api_url";
import { serviceRegistry } from "../../core/registry/service_registry";
import type { ItemRef } from "./item_ref";

const viewKeys = [
  "contentType_id",
  "bookCategory_ids",
  "pray_id",
  "dic_id",
  "doubt_id",
  "idea_id",
  "book_id",
  "content_id",
  "doubtType",
  "doubtCategory_id",
] as const;

/** What a page knows of the item that it shows. */
type ItemView = Readonly<Partial<Record<(typeof viewKeys)[number], number | readonly number[]>>>;

/** Tells the service that somebody has opened an item. Nobody waits for it, and nobody hears when it fails. */
export function sendAddView(view: ItemView): void {
  const body = Object.fromEntries(viewKeys.map((key) => [key, view[key] ?? null]));
  const url = buildApiUrl("view/viewApi/addView/", { lang: true });
  serviceRegistry
    .get(ApiClient)
    .postApiRequest(url, body)
    .catch(() => {});
}

export async function readViewCount({ kind, id }: ItemRef, signal?: AbortSignal): Promise<number> {
  const url = buildApiUrl("view/viewApi/getView/", { lang: true });
  const client = serviceRegistry.get(ApiClient);
  const { json } = await client.getApiRequest(url, { query: { id, type: kind }, signal });
  return json.record("data").integer("count") ?? 0;
}
