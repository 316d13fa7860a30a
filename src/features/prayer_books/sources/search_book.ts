import { readAnswerList } from "../../../core/api/read_answer";
import { containsText } from "../../../l10n/contains_text";
import type { Page } from "../../../ui/lists/paged_items";
import { type PrayerListItem, readPrayerListItem } from "../records/book_part";
import { openInstalledBook, queryBook, readByWeight } from "./ask_book";
import { completeSahifehType, titleColumns } from "./book_indexes";
import { bookOf, type SearchedTexts, searchInService } from "./searched_texts";

interface TitleSearch {
  /** How many hits the service puts on a page, where these aren't as many as elsewhere. */
  readonly count?: number;
  /** What the service wants to know besides. */
  readonly searchOn?: number;
  /** All that can be found in the book's package. */
  readonly sql: string;
}

const allIn = (table: keyof typeof titleColumns) => `SELECT ${titleColumns[table]} FROM ${table}`;

function describeSearch(texts: SearchedTexts): TitleSearch {
  switch (texts.kind) {
    case "mafatih":
      return { searchOn: 0, sql: `${allIn("mafatihPraying")} ORDER BY weight` };
    case "sahifeh":
      return { count: 100, sql: `${allIn("sahifePray")} ORDER BY weight` };
    case "sahifehKamel":
      return { sql: `${allIn("nahjolPray")} WHERE type = ${completeSahifehType} ORDER BY weight` };
    case "nahjol":
      return { sql: `${allIn("nahjolPray")} ORDER BY weight` };
    case "pray":
      return { sql: `${allIn("prays")} WHERE deletedAt IS NULL AND status = 1` };
  }
}

const pageSize = 30;

/** The texts whose titles hold the words. Pages count from 1; one that isn't full is the last. */
export async function searchTitles(
  texts: SearchedTexts,
  words: string,
  page: number,
  signal?: AbortSignal,
): Promise<Page<PrayerListItem, number>> {
  const { count = pageSize, searchOn, sql } = describeSearch(texts);
  const installed = await openInstalledBook(bookOf(texts));
  if (installed) {
    const isFound = containsText(words);
    const titles = (await queryBook(installed, sql)).flatMap((row) => readPrayerListItem(row) ?? []);
    const found = titles.filter(({ title }) => isFound(title));
    const end = pageSize * page;
    return { items: found.slice(end - pageSize, end), next: found.length > end ? page + 1 : undefined };
  }
  const answers = await searchInService(texts, { count, queryString: words, page, searchOn }, signal);
  const rows = answers.flatMap((answer) => readAnswerList(answer, (row) => row, "results"));
  const isFull = answers.some((answer) => answer.list("results")!.length >= count);
  return { items: readByWeight(rows, readPrayerListItem), next: isFull ? page + 1 : undefined };
}
