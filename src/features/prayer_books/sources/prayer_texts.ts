import { JsonRecord } from "../../../core/api/json_record";
import type { PrayerBookDatabase } from "../../../core/database/prayer_book_databases";
import { reportCaughtError } from "../../../core/logging/error_reporting";
import type { Database } from "../../../platform/database/database";
import { prayerCollections } from "../records/prayer_collection";
import type { PrayerKind } from "../records/prayer_kind";
import { type PrayerRecitation, readPrayerRecitation } from "../records/prayer_recitation";
import { type PrayerText, readPrayerText } from "../records/prayer_text";
import { askService, listIn, openInstalledBook, queryBook } from "./ask_book";

interface TextSource {
  /** The packages that may hold a text of this kind. */
  readonly books: readonly PrayerBookDatabase[];
  readonly path: string;
  /** In a package: the table of the texts, that of their passages, and the column that joins them. */
  readonly tables: readonly [texts: string, passages: string, key: string];
}

const nahjolPath = "nahjol/nahjolPrayApi/getNahjol/";
const nahjolTables = ["nahjolPray", "nahjolText", "nahjolPray_id"] as const;

const sources: Readonly<Record<PrayerKind, TextSource>> = {
  pray: {
    // A prayer is known by its number alone, whichever collection it is in.
    books: prayerCollections,
    path: "pray/prayApi/getPray/",
    tables: ["prays", "praytexts", "pray_id"],
  },
  mafatih: {
    books: ["mafatih"],
    path: "mafatih/mafatihPrayingApi/getMafatihPraying/",
    tables: ["mafatihPraying", "mafatihText", "mafatihPraying_id"],
  },
  sahifeh: {
    books: ["sahifeSajadiye"],
    path: "sahife/sahifePrayApi/getSahifePray/",
    tables: ["sahifePray", "sahifeText", "sahifePray_id"],
  },
  nahjol: { books: ["nahjolbalagheh"], path: nahjolPath, tables: nahjolTables },
  sahifehKamel: { books: ["sahifeSajadiye"], path: nahjolPath, tables: nahjolTables },
};

/** From an installed package that has it, else from the service. */
export async function readText(kind: PrayerKind, id: number, signal?: AbortSignal): Promise<PrayerText> {
  const { path } = sources[kind];
  const found = await findInPackages(kind, id);
  if (found) return readPrayerText(await completeRow(kind, found));
  return readPrayerText((await askService(path, { id }, signal)).record("data"));
}

interface Found {
  readonly book: Database;
  readonly row: JsonRecord;
}

/** A package that can't be read stops nobody: another one may have the text, and the service has it too. */
async function findInPackages(kind: PrayerKind, id: number): Promise<Found | undefined> {
  const { books, tables } = sources[kind];
  const isPublished = kind === "pray" ? "AND status = 1" : "";
  const sql = `SELECT * FROM ${tables[0]} WHERE id = ? ${isPublished}`;
  for (const name of books) {
    try {
      const book = await openInstalledBook(name);
      const [row] = book ? await queryBook(book, sql, [id]) : [];
      if (book && row) return { book, row };
    } catch (error) {
      reportCaughtError(error);
    }
  }
  return undefined;
}

/** The row of a text with its passages and what else the service sends with it. */
async function completeRow(kind: PrayerKind, { book, row }: Found): Promise<JsonRecord> {
  const [, passages, key] = sources[kind].tables;
  const id = row.integer("id")!;
  const rowsOf = async (table: string, condition = "") =>
    (await queryBook(book, `SELECT * FROM ${table} WHERE ${key} = ? ${condition} ORDER BY weight`, [id])).map(
      ({ value }) => value,
    );
  const own = row.value as object;
  if (kind === "pray") {
    const [faraz, [defaultReader]] = await Promise.all([
      rowsOf(passages, "AND deletedAt IS NULL"),
      queryRecitations({ book, row }),
    ]);
    return new JsonRecord({ ...own, faraz, defaultReader: defaultReader?.value });
  }
  const [text, instructions] = await Promise.all([
    rowsOf(passages),
    kind === "mafatih" ? rowsOf("mafatihInstruction") : [],
  ]);
  return new JsonRecord({ ...own, text, instructions });
}

/** The recitations of a prayer of the collections. */
export async function listPrayerRecitations(
  prayer: number,
  signal?: AbortSignal,
): Promise<PrayerRecitation[]> {
  const found = await findInPackages("pray", prayer);
  const rows = found
    ? await queryRecitations(found)
    : listIn(await askService("reader/prayReaderApi/getPrayReader/", { pray_id: prayer }, signal), "data");
  return rows.flatMap((row) => readPrayerRecitation(row) ?? []);
}

async function queryRecitations({ book, row }: Found): Promise<JsonRecord[]> {
  const rows = await queryBook(
    book,
    `SELECT readers.*, voice FROM prayerreaders LEFT JOIN readers ON readers.id = reader_id
     WHERE pray_id = ? AND prayerreaders.deletedAt IS NULL`,
    [row.integer("id")!],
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
    (await findInPackages(kind, id))?.row ?? (await askService(path, { id }, signal)).record("data");
  return row.text(key)?.trim() ?? "";
}
