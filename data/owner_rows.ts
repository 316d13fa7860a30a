import { readFileSync } from "node:fs";
import { insertFittingRows } from "../src/core/database/insert_rows";
import type { Statement } from "../src/platform/database/database";
import { openMemoryEngine } from "../src/platform/database/open_memory_engine";
import type { AssetDatabaseKey } from "./build_database";

interface OwnerData {
  /** The environment variable with the name of his file, an SQLite database. */
  readonly setting: string;
  readonly content: string;
  /** What is taken of it, by table. */
  readonly tables: Readonly<Record<string, readonly string[]>>;
}

/** What only the service's owner has. Samples, which suit the stand-in, are in its place but in builds for users. */
const ownerData: Partial<Record<AssetDatabaseKey, OwnerData>> = {
  quran: {
    setting: "QURAN_RECITATIONS",
    content: "recitations of the Quran",
    tables: {
      reader: ["id", "name"],
      pageReader: ["page_id", "reader_id", "voice"],
      soreReader: ["sore_id", "reader_id", "voice"],
      hezbReader: ["hezb", "reader_id", "voice"],
      sectionReader: ["section_id", "reader_id", "voice"],
      statement_reader: ["id", "name"],
      page_statement_reader: ["page_id", "statementReader_id", "voice"],
      soreStatementReader: ["sore_id", "statementReader_id", "voice"],
      hezbStatementReader: ["hezb", "statementReader_id", "voice"],
      sectionStatementReader: ["section_id", "statementReader_id", "voice"],
    },
  },
  dictionary: {
    setting: "DICTIONARY",
    content: "dictionary",
    tables: {
      dic_letter: ["id", "letter", "lang", "weight"],
      dic_word: ["id", "name", "lang", "jsonData"],
      dic_letter_word: ["word_id", "letter_id"],
      dic_subject: ["id", "name", "enName", "arName", "urName"],
      dic_subject_word: ["word_id", "subject_id", "lang"],
    },
  },
};

/** The owner's rows for a prepared database, none where no file is named. Undefined: it has nothing of his. */
export async function readOwnerRows(key: AssetDatabaseKey): Promise<Statement[] | undefined> {
  const data = ownerData[key];
  if (!data) return undefined;
  const { setting, content, tables } = data;
  const file = process.env[setting];
  if (!file) {
    console.warn(`This build has no ${content}: ${setting} names none`);
    return [];
  }
  try {
    const engine = await openMemoryEngine();
    await engine.addFile(file, new Blob([readFileSync(file)]));
    const insertions = Object.entries(tables).map(async ([table, columns]) => {
      const sql = `SELECT ${columns.join(", ")} FROM ${table} ORDER BY rowid`;
      const rows = (await engine.query(file, "read", sql, [])).map((row) => Object.values(row));
      return insertFittingRows(table, columns, rows);
    });
    return (await Promise.all(insertions)).flat();
  } catch (error) {
    const cause = (error as Error).message;
    throw new Error(`Cannot take the ${content} from ${file} (${setting}): ${cause}`, { cause: error });
  }
}
