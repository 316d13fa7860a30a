import { ApiClient } from "../../../core/api/api_client";
import { prayerSearchApiGroup } from "../../../core/api/api_groups";
import { buildApiUrl, type QueryParameters } from "../../../core/api/api_url";
import { readAnswerList } from "../../../core/api/read_answer";
import type { PrayerBookDatabase } from "../../../core/database/prayer_book_databases";
import { serviceRegistry } from "../../../core/registry/service_registry";
import { containsText } from "../../../l10n/contains_text";
import { type PrayerListItem, readPrayerListItem } from "../records/book_part";
import { type PrayerCollection, prayerCollectionTypes } from "../records/prayer_collection";
import { openInstalledBook, queryBook } from "./ask_book";
import { completeSahifehType, type NahjolType, titleColumns } from "./book_indexes";

/** What is searched: the texts of a kind, those of one collection, or of one chapter of Nahj al-Balagha. */
export type SearchedTexts =
  | { readonly kind: "mafatih" | "sahifeh" | "sahifehKamel" }
  | { readonly kind: "nahjol"; readonly type?: NahjolType }
  | { readonly kind: "pray"; readonly collection: PrayerCollection };

interface TextSearch {
  readonly book: PrayerBookDatabase;
  readonly path: string;
  readonly query: QueryParameters;
  /** All that can be found in the book's package. */
  readonly sql: string;
}

const allIn = (table: keyof typeof titleColumns) => `SELECT ${titleColumns[table]} FROM ${table}`;

function describeSearch(texts: SearchedTexts): TextSearch {
  switch (texts.kind) {
    case "mafatih":
      return {
        book: "mafatih",
        path: "search/search/mafatih",
        query: { searchOn: 0 },
        sql: `${allIn("mafatihPraying")} ORDER BY weight`,
      };
    case "sahifeh":
      return {
        book: "sahifeSajadiye",
        path: "search/search/sahife",
        query: { count: 100 },
        sql: `${allIn("sahifePray")} ORDER BY weight`,
      };
    case "sahifehKamel":
      return {
        book: "sahifeSajadiye",
        path: "search/search/nahjol/",
        query: { type: completeSahifehType },
        sql: `${allIn("nahjolPray")} WHERE type = ${completeSahifehType} ORDER BY weight`,
      };
    case "nahjol":
      return {
        book: "nahjolbalagheh",
        path: "search/search/nahjol/",
        // Without any type, the complete Sahifa would be found too.
        query: { type: texts.type ?? [0, 1, 2] },
        sql: `${allIn("nahjolPray")} ORDER BY weight`,
      };
    case "pray":
      return {
        book: texts.collection,
        path: "search/search/pray",
        query: { type: prayerCollectionTypes[texts.collection] },
        sql: `${allIn("prays")} WHERE deletedAt IS NULL AND status = 1`,
      };
  }
}

const pageSize = 30;

/** The texts whose titles hold the words. Pages count from 1, and after the last one they are empty. */
export async function searchTitles(
  texts: SearchedTexts,
  words: string,
  page: number,
  signal?: AbortSignal,
): Promise<PrayerListItem[]> {
  const { book, path, query, sql } = describeSearch(texts);
  const installed = await openInstalledBook(book);
  if (installed) {
    const isFound = containsText(words);
    const found = (await queryBook(installed, sql)).flatMap((row) => readPrayerListItem(row) ?? []);
    return found.filter(({ title }) => isFound(title)).slice(pageSize * (page - 1), pageSize * page);
  }
  const answer = await serviceRegistry.get(ApiClient).getApiRequest(buildApiUrl(prayerSearchApiGroup, path), {
    query: { count: pageSize, ...query, queryString: words, page },
    signal,
  });
  return readAnswerList(answer.json, readPrayerListItem, "results");
}
