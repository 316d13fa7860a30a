import type { JsonRecord } from "../../../core/api/json_record";
import { assetDatabases } from "../../../core/database/asset_databases";
import { RowSync, readRowId } from "../../../core/sync/row_sync";
import { syncHandlerNames } from "../../../core/sync/sync_handler_names";

const categoryNames = ["name", "arName", "enName", "urName"];
const userTexts = ["name", "userName", "avatar"];
const ideaTexts = ["Title", "Description"].flatMap((name) => [
  name.toLowerCase(),
  ...["en", "ar", "ur"].map((code) => code + name),
]);
const changedIdeas = ["createdIdeas", "updatedIdeas"];

const textsOf = (item: JsonRecord, keys: readonly string[]) => keys.map((key) => item.text(key) ?? null);

/** Keeps the ideas, their topics and who had them on the phone. */
export const ideaSync = new RowSync({
  name: syncHandlerNames.ideas,
  kind: "idea",
  path: "idea/ideaApi/getOfflineIdeas/",
  database: assetDatabases.idea,
  tables: [
    {
      name: "idea_categories",
      columns: ["id", ...categoryNames],
      changed: ["createdCategories", "updatedCategories"],
      deleted: "deletedIdeaCategories",
      readRow: (category) => [readRowId(category), ...textsOf(category, categoryNames)],
    },
    {
      name: "users",
      columns: ["id", ...userTexts],
      changed: changedIdeas,
      readRow(idea) {
        const user = idea.record("creatorUser");
        return user.has("id") ? [readRowId(user), ...textsOf(user, userTexts)] : undefined;
      },
    },
    {
      name: "ideas",
      columns: ["id", "category_id", "user_id", ...ideaTexts, "path", "status", "point", "isChosen"],
      changed: changedIdeas,
      deleted: "deletedIdeas",
      readRow: (idea) => [
        readRowId(idea),
        idea.integer("category_id") ?? null,
        idea.record("creatorUser").integer("id") ?? null,
        ...textsOf(idea, [...ideaTexts, "path"]),
        idea.integer("status") ?? null,
        idea.integer("point") ?? null,
        idea.flag("isChosen") ?? false,
      ],
    },
  ],
});
