import type { JsonRecord } from "../../../core/api/json_record";
import type { PrayerBookDatabase } from "../../../core/database/prayer_book_databases";
import type { ScreenTarget } from "../../../core/navigation/navigator";
import { text } from "../../../l10n/texts";
import { prayerReaderScreens, type SearchedTexts, searchPrayerBook } from "../../prayer_books";
import { prayerBookKeys, prayerBooks } from "../records/prayer_books";
import { chosenIn, narrowedTo } from "../records/search_filter";
import type { HitGroup, SearchHit } from "../records/search_hit";
import type { SearchRequest } from "./search_request";

/** As the service counts what can be searched in: the titles, and the exegesis that one book alone has. */
const inTitles = 0;
const inExegesis = 3;

/** Searches the prayer books. Those with nothing found are left out. */
export async function searchPrayers(request: SearchRequest): Promise<HitGroup[]> {
  const chosen = chosenIn(request.filter, "prayer_section") ?? prayerBookKeys;
  const books = request.book ? [request.book] : prayerBookKeys.filter((key) => chosen.includes(key));
  // All at once: one after the other, a slow network would not bring them within the time that a try has.
  const groups = await Promise.all(
    books.map(async (book) => ({
      title: prayerBooks[book].name,
      book,
      hits: await searchBook(book, request),
    })),
  );
  return groups.filter(({ hits }) => hits.length > 0);
}

async function searchBook(
  book: PrayerBookDatabase,
  { query, filter, count, page, signal }: SearchRequest,
): Promise<SearchHit[]> {
  const { texts, chapterKey } = prayerBooks[book];
  const chapters = narrowedTo(filter, `prayer_category_${book}`);
  const searchOn = (chosenIn(filter, "search_in") ?? [inTitles]).filter(
    (field) => field !== inExegesis || book === "nahjolbalagheh",
  );
  // All that was asked for has been unchosen: this book has no such texts.
  if (searchOn.length === 0) return [];
  const answers = await searchPrayerBook(
    texts.kind === "nahjol" ? { ...texts, types: chapters?.map(Number) } : texts,
    // There are no pages: for more, a longer answer is asked for.
    {
      queryString: query,
      ...(chapterKey && { [chapterKey]: chapters }),
      searchOn,
      count: count * (page + 1),
    },
    signal,
  );
  return answers.flatMap((answer) => answer.records("results", (hit) => readHit(hit, texts)));
}

function readHit(hit: JsonRecord, texts: SearchedTexts): SearchHit {
  const id = hit.integer("id");
  if (id === undefined) throw new Error("A prayer in the results has no id");
  const passages = (hit.list("text_ids") ?? []).filter(Number.isSafeInteger) as number[];
  passages.sort((one, other) => one - other);
  const screen = prayerReaderScreens[texts.kind];
  const book = texts.kind === "pray" ? texts.collection : undefined;
  const targetAt = (passage?: number): ScreenTarget => ({ screen, values: { id, book, passage } });
  return {
    key: id,
    title: hit.text("title") ?? text("no_translate"),
    passages: passages.map((number) => ({ number, target: targetAt(number) })),
    target: targetAt(passages[0]),
  };
}
