import type { QueryParameters } from "../../../core/api/api_url";
import { readAnswerList } from "../../../core/api/read_answer";
import { containsText } from "../../../l10n/contains_text";
import { type PrayerListItem, readPrayerListItem } from "../records/book_part";
import { openInstalledBook, queryBook } from "./ask_book";
import { completeSahifehType, titleColumns } from "./book_indexes";
import { bookOf, type SearchedTexts, searchInService } from "./search_service";

interface TitleSearch {
  /** What the service wants to know besides. */
  readonly query?: QueryParameters;
  /** All that can be found in the book's package. */
  readonly sql: string;
}

const allIn = (table: keyof typeof titleColumns) => `SELECT ${titleColumns[table]} FROM ${table}`;

function describeSearch(texts: SearchedTexts): TitleSearch {
  switch (texts.kind) {
    case "mafatih":
      return { query: { searchOn: 0 }, sql: `${allIn("mafatihPraying")} ORDER BY weight` };
    case "sahifeh":
      return { query: { count: 100 }, sql: `${allIn("sahifePray")} ORDER BY weight` };
    case "sahifehKamel":
      return { sql: `${allIn("nahjolPray")} WHERE type = ${completeSahifehType} ORDER BY weight` };
    case "nahjol":
      return { sql: `${allIn("nahjolPray")} ORDER BY weight` };
    case "pray":
      return { sql: `${allIn("prays")} WHERE deletedAt IS NULL AND status = 1` };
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
  const { query, sql } = describeSearch(texts);
  const installed = await openInstalledBook(bookOf(texts));
  if (installed) {
    const isFound = containsText(words);
    const found = (await queryBook(installed, sql)).flatMap((row) => readPrayerListItem(row) ?? []);
    return found.filter(({ title }) => isFound(title)).slice(pageSize * (page - 1), pageSize * page);
  }
  const answers = await searchInService(
    texts,
    { count: pageSize, ...query, queryString: words, page },
    signal,
  );
  return answers.flatMap((answer) => readAnswerList(answer, readPrayerListItem, "results"));
}
