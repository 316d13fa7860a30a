/*
 * Turns a prayer book's rows into the bytes of a database file, by way of an engine in memory, and
 * keeps the result for later calls.
 */
import { createTables } from "../../data/rows";
import { insertRows } from "../../src/core/database/insert_rows";
import { type PrayerBookDatabase, prayerBookDatabases } from "../../src/core/database/prayer_book_databases";
import { openMemoryEngine } from "../../src/platform/database/open_memory_engine";
import { readPrayerBook } from "./prayer_books";

/**
 * Holds promises, not finished blobs, so calls that arrive during a build share it.
 */
const built = new Map<PrayerBookDatabase, Promise<Blob>>();

/** A book as the app downloads it: a whole database file. */
export function buildPrayerPackage(book: PrayerBookDatabase): Promise<Blob> {
  const known = built.get(book) ?? build(book);
  built.set(book, known);
  return known;
}

async function build(book: PrayerBookDatabase): Promise<Blob> {
  const engine = await openMemoryEngine();
  const { name } = prayerBookDatabases[book];
  const statements = Object.entries(readPrayerBook(book)).flatMap(([table, rows]) => {
    // The first row names the columns for the whole table, so each table needs at least one row,
    // with an `id` for the primary key. Values missing from later rows become null.
    const columns = Object.keys(rows[0]!);
    return [
      ...createTables({ [table]: `${columns.join(", ")}, PRIMARY KEY (id)` }),
      ...insertRows(
        table,
        columns,
        rows.map((row) => columns.map((column) => row[column] ?? null)),
      ),
    ];
  });
  await engine.run(name, "create", statements);
  return engine.readFile(name);
}
