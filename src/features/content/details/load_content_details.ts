import { JsonRecord } from "../../../core/api/json_record";
import { assetDatabases } from "../../../core/database/asset_databases";
import { openPrebuiltDatabase } from "../../../core/database/open_databases";
import type { ItemRef } from "../../reactions";
import { ContentRepository } from "../content_repository";
import { type ContentDetails, readContentDetails } from "../records/content_details";

/** A content comes from the service, a word of the dictionary from the phone, which has them all. */
export async function loadContentDetails(
  { kind, id }: ItemRef,
  signal?: AbortSignal,
): Promise<ContentDetails> {
  const details =
    kind === "dic" ? await readDictionaryWord(id) : await new ContentRepository().readContent(id, signal);
  return { ...details, id };
}

async function readDictionaryWord(id: number): Promise<ContentDetails> {
  const database = await openPrebuiltDatabase(assetDatabases.dictionary);
  const [row] = await database.query("SELECT jsonData FROM dic_word WHERE id = ?", [id]);
  return readContentDetails(JsonRecord.parse(String(row?.jsonData)) ?? new JsonRecord({}));
}
