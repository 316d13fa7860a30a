import type { JsonRecord } from "../../../core/api/json_record";
import { assetDatabases } from "../../../core/database/asset_databases";
import { RowSync, readRowId } from "../../../core/sync/row_sync";
import { syncHandlerNames } from "../../../core/sync/sync_handler_names";

const categoryColumns = ["id", "name", "arName", "enName", "urName"];
const textColumns = ["question", "answer"].flatMap((key) => {
  const name = `${key}Text`;
  return [name, ...["en", "ar", "ur"].map((code) => code + name.charAt(0).toUpperCase() + name.slice(1))];
});
const voiceColumns = ["answerVoice", "answerVoice_128"];
const flagColumns = ["isAnswered", "status"];

/** Keeps the questions and their categories on the phone. */
export const doubtSync = new RowSync({
  name: syncHandlerNames.doubts,
  kind: "doubt",
  path: "doubt/doubtApi/getOfflineDoubts/",
  database: assetDatabases.doubt,
  tables: [
    {
      name: "doubt_categories",
      columns: [...categoryColumns, "status"],
      changed: ["createdCategories", "updatedCategories"],
      deleted: "deletedCategories",
      readRow: (category) => [
        readRowId(category),
        ...categoryColumns.slice(1).map((key) => category.text(key) ?? null),
        category.integer("status") ?? null,
      ],
    },
    {
      name: "doubts",
      columns: ["id", "category_id", ...textColumns, ...voiceColumns, ...flagColumns],
      changed: ["createdDoubts", "updatedDoubts"],
      deleted: "deletedDoubts",
      readRow: (doubt) => [
        readRowId(doubt),
        doubt.integer("category_id") ?? null,
        ...textColumns.map((key) => doubt.text(key) ?? null),
        ...voiceColumns.map((key) => doubt.filledText(key) ?? null),
        ...flagColumns.map((key) => readFlag(doubt, key)),
      ],
    },
  ],
});

function readFlag(doubt: JsonRecord, key: string): boolean {
  const flag = doubt.flag(key);
  if (flag === undefined) throw new Error(`A question of the answer has no "${key}"`);
  return flag;
}
