import { JsonRecord } from "../../../core/api/json_record";
import { readAnswerList } from "../../../core/api/read_answer";
import { handleGlobalException } from "../../../core/logging/handle_global_exception";
import type { Database } from "../../../platform/database/database";
import { prayerCollections } from "../records/prayer_collection";
import { booksOfKinds, type PrayerKind } from "../records/prayer_kind";
import { type PrayerRecitation, readPrayerRecitation } from "../records/prayer_recitation";
import { type PrayerText, readPrayerText } from "../records/prayer_text";
import { askService, openInstalledBook, queryBook } from "./ask_book";

interface TextSource {
  readonly path: string;
  /** In a package: the table of the texts, that of their passages, and the column that joins them. */
  readonly tables: readonly [texts: string, passages: string, key: string];
}

const nahjolPath = "nahjol/nahjolPrayApi/getNahjol/";
const nahjolTables = ["nahjolPray", "nahjolText", "nahjolPray_id"] as const;

const sources: Readonly<Record<PrayerKind, TextSource>> = {
  pray: {
    path: "pray/prayApi/getPray/",
    tables: ["prays", "praytexts", "pray_id"],
  },
  mafatih: {
    path: "mafatih/mafatihPrayingApi/getMafatihPraying/",
    tables: ["mafatihPraying", "mafatihText", "mafatihPraying_id"],
  },
  sahifeh: {
    path: "sahife/sahifePrayApi/getSahifePray/",
    tables: ["sahifePray", "sahifeText", "sahifePray_id"],
  },
  nahjol: { path: nahjolPath, tables: nahjolTables },
  sahifehKamel: { path: nahjolPath, tables: nahjolTables },
};

/** From an installed package that has it, else from the service. */
export async function readText(kind: PrayerKind, id: number, signal?: AbortSignal): Promise<PrayerText> {
  const found = await findInPackages(kind, async (book) => {
    const text = await queryText(kind, book, id);
    return text && readPrayerText(text);
  });
  return found ?? readPrayerText((await askService(sources[kind].path, { id }, signal)).record("data"));
}

/** A package that can't be read stops nobody: another one may have the text, and the service has it too. */
async function findInPackages<Found>(
  kind: PrayerKind,
  find: (book: Database) => Promise<Found | undefined>,
): Promise<Found | undefined> {
  // A prayer is known by its number alone, whichever collection it is in.
  const books = kind === "pray" ? prayerCollections : [booksOfKinds[kind]];
  for (const name of books) {
    try {
      const book = await openInstalledBook(name);
      const found = book && (await find(book));
      if (found) return found;
    } catch (error) {
      handleGlobalException(error);
    }
  }
  return undefined;
}

/** The text itself, without its passages. */
async function queryHead(kind: PrayerKind, book: Database, id: number): Promise<JsonRecord | undefined> {
  const isPublished = kind === "pray" ? "AND status = 1" : "";
  return (
    await queryBook(book, `SELECT * FROM ${sources[kind].tables[0]} WHERE id = ? ${isPublished}`, [id])
  )[0];
}

/** A text as the service would send it. */
async function queryText(kind: PrayerKind, book: Database, id: number): Promise<JsonRecord | undefined> {
  const [, passages, key] = sources[kind].tables;
  const rowsOf = async (table: string, condition = "") => {
    const sql = `SELECT * FROM ${table} WHERE ${key} = ? ${condition} ORDER BY weight`;
    return (await queryBook(book, sql, [id])).map(({ value }) => value);
  };
  const isPrayer = kind === "pray";
  const [head, texts, instructions, recitations] = await Promise.all([
    queryHead(kind, book, id),
    rowsOf(passages, isPrayer ? "AND deletedAt IS NULL" : ""),
    kind === "mafatih" ? rowsOf("mafatihInstruction") : [],
    isPrayer ? queryRecitations(book, id) : [],
  ]);
  return (
    head &&
    new JsonRecord({
      ...head.members,
      [isPrayer ? "faraz" : "text"]: texts,
      instructions,
      defaultReader: recitations[0]?.value,
    })
  );
}

/** The recitations of a prayer of the collections. */
export async function listPrayerRecitations(
  prayer: number,
  signal?: AbortSignal,
): Promise<PrayerRecitation[]> {
  const rows =
    (await findInPackages("pray", async (book) =>
      (await queryHead("pray", book, prayer)) ? queryRecitations(book, prayer) : undefined,
    )) ??
    readAnswerList(
      await askService("reader/prayReaderApi/getPrayReader/", { pray_id: prayer }, signal),
      (row) => row,
    );
  return rows.flatMap((row) => readPrayerRecitation(row) ?? []);
}

async function queryRecitations(book: Database, prayer: number): Promise<JsonRecord[]> {
  const rows = await queryBook(
    book,
    `SELECT readers.*, voice FROM prayerreaders LEFT JOIN readers ON readers.id = reader_id
     WHERE pray_id = ? AND prayerreaders.deletedAt IS NULL`,
    [prayer],
  );
  return rows.map((reader) => new JsonRecord({ voice: reader.text("voice"), reader: reader.value }));
}

/** What is said about a whole text of the Sahifa or of Nahj al-Balagha, empty when there is nothing. */
export async function readExegesis(
  kind: "sahifeh" | "nahjol",
  id: number,
  signal?: AbortSignal,
): Promise<string> {
  const [path, key] =
    kind === "sahifeh"
      ? ["sahife/sahifePrayApi/getSahifeExegisis/", "description"]
      : ["nahjol/nahjolPrayApi/getNaholExegisis/", "exegisis"];
  const row =
    (await findInPackages(kind, (book) => queryHead(kind, book, id))) ??
    (await askService(path, { id }, signal)).record("data");
  return row.text(key)?.trim() ?? "";
}
