import type { Statement } from "../src/platform/database/database";
import { createTables } from "./rows";

/** Empty: the first sync brings the ideas. */
export const buildIdea = (): Statement[] =>
  createTables({
    ideas: `id INTEGER PRIMARY KEY, category_id INTEGER, user_id INTEGER,
      title TEXT, enTitle TEXT, arTitle TEXT, urTitle TEXT,
      description TEXT, enDescription TEXT, arDescription TEXT, urDescription TEXT,
      path TEXT, status INTEGER, point INTEGER, isChosen INTEGER`,
    idea_categories: "id INTEGER PRIMARY KEY, name TEXT, arName TEXT, enName TEXT, urName TEXT",
    users: "id INTEGER PRIMARY KEY, name TEXT, userName TEXT, avatar TEXT",
  });
