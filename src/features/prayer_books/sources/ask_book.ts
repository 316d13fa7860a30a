import { ApiClient } from "../../../core/api/api_client";
import { buildApiUrl, type QueryParameters } from "../../../core/api/api_url";
import { JsonRecord } from "../../../core/api/json_record";
import { readAnswerList } from "../../../core/api/read_answer";
import { DatabaseNotExistsException } from "../../../core/database/database_provider";
import { openPrebuiltDatabase } from "../../../core/database/open_databases";
import { type PrayerBookDatabase, prayerBookDatabases } from "../../../core/database/prayer_book_databases";
import { serviceRegistry } from "../../../core/registry/service_registry";
import { localizeJsonFieldsForLanguage } from "../../../l10n/localize_json_fields_for_language";
import type { Database, Row, SqlValue } from "../../../platform/database/database";

/** What can be asked of a book, put to the service and to the book's package. Both answer with the same names. */
export interface BookQuestion {
  readonly path: string;
  readonly query?: QueryParameters;
  readonly sql: string;
  readonly values?: readonly SqlValue[];
}

/**
 * The book's package, from which alone the book is read once the phone has it. Ask each time: it may come, go and be
 * renewed.
 */
export async function openInstalledBook(book: PrayerBookDatabase): Promise<Database | undefined> {
  try {
    return await openPrebuiltDatabase(prayerBookDatabases[book]);
  } catch (error) {
    if (error instanceof DatabaseNotExistsException) return undefined;
    throw error;
  }
}

/** A part of a book's index, in the order of its weights. */
export async function askBook<Item>(
  book: PrayerBookDatabase,
  { path, query, sql, values }: BookQuestion,
  read: (json: JsonRecord) => Item | undefined,
): Promise<Item[]> {
  const installed = await openInstalledBook(book);
  const rows = installed
    ? await queryBook(installed, sql, values)
    : readAnswerList(await askService(path, query), (row) => row);
  return readByWeight(rows, read);
}

export function readByWeight<Item>(
  rows: readonly JsonRecord[],
  read: (json: JsonRecord) => Item | undefined,
): Item[] {
  const weighed = rows.map((row) => ({ row, weight: row.integer("weight") ?? 0 }));
  weighed.sort((one, other) => one.weight - other.weight);
  return weighed.map(({ row }) => read(row)).filter((item) => item !== undefined);
}

export async function askService(
  path: string,
  query?: QueryParameters,
  signal?: AbortSignal,
): Promise<JsonRecord> {
  const url = buildApiUrl(path);
  return (await serviceRegistry.get(ApiClient).getApiRequest(url, { query, signal })).json;
}

/** The rows of an installed book, with their names and texts in the language in use. */
export async function queryBook(
  book: Database,
  sql: string,
  values?: readonly SqlValue[],
): Promise<JsonRecord[]> {
  return (await book.query(sql, values)).map((row) => new JsonRecord(localize(row)));
}

const names = {
  title: "{key}Title",
  name: "{key}Name",
  description: "{key}Description",
  persianDescription: "{key}Description",
};
const translations = { persianText: "{key}Text", persianExegisis: "{key}Exegisis" };

const localize = (row: Row): Row =>
  localizeJsonFieldsForLanguage(
    translations,
    localizeJsonFieldsForLanguage(names, row, { keepOwnValueWhenMissing: true }),
    // The Arabic text itself stands in a column of its own.
    { useEnglishLanguageName: true, skipLanguages: ["ar"] },
  );
