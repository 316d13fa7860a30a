import type { Statement } from "../src/platform/database/database";
import { createTables } from "./rows";

export const buildQuranExegesis = (): Statement[] =>
  createTables({
    verse_exegesis: "id INTEGER PRIMARY KEY, verse_id INTEGER, exegete_id INTEGER, description TEXT",
    quran_exegesis: "id INTEGER PRIMARY KEY, verse_id INTEGER, description TEXT",
  });
