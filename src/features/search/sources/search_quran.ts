import { assetDatabases } from "../../../core/database/asset_databases";
import { openPrebuiltDatabase } from "../../../core/database/open_databases";
import { namesSura } from "../../../l10n/quran_words";
import { text } from "../../../l10n/texts";
import { type FoundVerse, loadVerseTexts, type QuranSearchField, searchQuranVerses } from "../../quran";
import { chosenIn, narrowedTo, type SectionFilter } from "../records/search_filter";
import type { SearchHit } from "../records/search_hit";
import type { SearchRequest } from "./search_request";

/** By the filter's option: the text that is searched. */
const searchedFields: Readonly<Record<string, QuranSearchField>> = {
  verse_text: "verse",
  translation_text: "translate",
  exegesis_text: "tafsir",
};

/** Searches the Quran on the phone: the names of the suras and, with a filter, what this names besides. */
export async function searchQuran({ query, filter, count, page }: SearchRequest): Promise<SearchHit[]> {
  const fields = chosenIn(filter, "search_in") ?? ["quran_surah_title"];
  const suras = fields.includes("quran_surah_title") ? await findSuras(query) : [];
  const verses = filter ? await findVerses(query, filter) : [];
  const [first, end] = [count * page, count * (page + 1)];
  const shown = verses.slice(Math.max(first - suras.length, 0), Math.max(end - suras.length, 0));
  return [...suras.slice(first, end), ...(await showVerses(shown))];
}

async function findSuras(query: string): Promise<SearchHit[]> {
  const database = await openPrebuiltDatabase(assetDatabases.quran);
  const rows = await database.query<{ id: number; name: string; names: string | null }>(
    "SELECT id, name, names FROM sore ORDER BY id",
  );
  const isMeant = namesSura(query.replaceAll("'", ""));
  return rows
    .filter(({ name, names }) => isMeant(name, names))
    .map(({ id, name }) => ({
      key: `sura ${id}`,
      title: text("sooreh_of", name),
      target: { screen: "QuranReaderScreen", values: { sura: id } },
    }));
}

function findVerses(query: string, filter: SectionFilter): Promise<FoundVerse[]> {
  const asked = chosenIn(filter, "search_in") ?? [];
  const numbers = (key: string) => narrowedTo(filter, key)?.map(Number);
  return searchQuranVerses({
    phrases: [query],
    fields: asked.flatMap((option) => searchedFields[option] ?? []),
    places: {
      sura: numbers("quran_surah"),
      juz: numbers("quran_juz"),
      hezb: numbers("quran_hizb"),
      page: numbers("quran_page"),
    },
  });
}

async function showVerses(verses: readonly FoundVerse[]): Promise<SearchHit[]> {
  const texts = await loadVerseTexts(verses.map(({ id }) => id));
  return verses.map(({ id, number, sura, suraName }) => ({
    key: `verse ${id}`,
    title: texts.get(id) ?? "",
    isVerse: true,
    subtitle: text("verse_of_sooreh", number, suraName),
    target: { screen: "QuranReaderScreen", values: { sura, verse: number } },
  }));
}
