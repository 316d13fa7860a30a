import { assetDatabases } from "../../../core/database/asset_databases";
import { openPrebuiltDatabase } from "../../../core/database/open_databases";
import { containsText } from "../../../l10n/contains_text";
import { text } from "../../../l10n/texts";
import { chosenIn, narrowedTo, type SectionFilter } from "../records/search_filter";
import type { SearchHit } from "../records/search_hit";
import type { SearchRequest } from "./search_request";

interface VerseRow {
  readonly id: number;
  readonly weight: number;
  readonly sore_id: number;
  readonly name: string;
  readonly arabicText: string | null;
  readonly persianText: string | null;
}

/** By the filter's group: the column that its choice is looked up in. */
const scopes = { quran_surah: "sore_id", quran_juz: "section_id", quran_hizb: "hezb", quran_page: "page_id" };

/** Searches the Quran on the phone: the names of the suras and, where the filter asks for it, the verses. */
export async function searchQuran({ query, filter, count, page }: SearchRequest): Promise<SearchHit[]> {
  const fields = chosenIn(filter, "search_in") ?? ["quran_surah_title"];
  const suras = fields.includes("quran_surah_title") ? await findSuras(query) : [];
  const verses = filter && asksForVerses(filter) ? await findVerses(query, filter, fields) : [];
  return [...suras, ...verses].slice(count * page, count * (page + 1));
}

/** Suras are looked for by their names alone, unless the user has chosen some of them or of the texts. */
const asksForVerses = (filter: SectionFilter): boolean =>
  !chosenIn(filter, "quran_section")?.includes("surah") ||
  [narrowedTo(filter, "search_in"), narrowedTo(filter, "quran_surah")].some(Boolean);

async function findSuras(query: string): Promise<SearchHit[]> {
  const database = await openPrebuiltDatabase(assetDatabases.quran);
  const rows = await database.query<{ id: number; name: string; names: string | null }>(
    "SELECT id, name, names FROM sore ORDER BY id",
  );
  // People write "سوره بقره", the names stand alone.
  const matches = containsText(query.replaceAll("'", "").replaceAll(/(?:ال)?سور[هة]/g, ""));
  return rows
    .filter(({ name, names }) => matches(name) || matches(names))
    .map(({ id, name }) => ({
      key: `sura ${id}`,
      title: text("sooreh_of", name),
      target: { screen: "QuranReaderScreen", values: { sura: id } },
    }));
}

async function findVerses(
  query: string,
  filter: SectionFilter,
  fields: readonly (string | number)[],
): Promise<SearchHit[]> {
  const conditions = ["weight > 0"];
  const values: string[] = [];
  for (const [key, column] of Object.entries(scopes)) {
    const chosen = narrowedTo(filter, key);
    if (!chosen) continue;
    conditions.push(`${column} IN (SELECT value FROM json_each(?))`);
    values.push(JSON.stringify(chosen));
  }
  const database = await openPrebuiltDatabase(assetDatabases.quran);
  const rows = await database.query<VerseRow>(
    `SELECT verse.id, weight, sore_id, sore.name, arabicText, persianText
     FROM verse JOIN sore ON sore.id = sore_id WHERE ${conditions.join(" AND ")} ORDER BY verse.id`,
    values,
  );
  const matches = containsText(query);
  const explained = fields.includes("exegesis_text") ? await findExplainedVerses(query) : undefined;
  return rows
    .filter(
      ({ id, arabicText, persianText }) =>
        (fields.includes("verse_text") && matches(arabicText)) ||
        (fields.includes("translation_text") && matches(persianText)) ||
        explained?.has(id),
    )
    .map(({ id, weight, sore_id, name, arabicText }) => ({
      key: `verse ${id}`,
      title: arabicText ?? "",
      isVerse: true,
      subtitle: text("verse_of_sooreh", weight, name),
      target: { screen: "QuranReaderScreen", values: { sura: sore_id, verse: weight } },
    }));
}

/** The verses whose exegesis holds the words. */
async function findExplainedVerses(query: string): Promise<ReadonlySet<number>> {
  const database = await openPrebuiltDatabase(assetDatabases.quranExegesis);
  const rows = await database.query<{ verse_id: number }>(
    "SELECT verse_id FROM quran_exegesis WHERE instr(description, ?) > 0",
    [query],
  );
  return new Set(rows.map(({ verse_id }) => verse_id));
}
