import { JsonRecord } from "../../../core/api/json_record";
import { parseServiceAddress } from "../../../core/links/parse_secure_address";
import { text } from "../../../l10n/texts";

/** A verse of a page of the service; the formula that opens a sura has the number 0. */
export interface ServerPageVerse {
  readonly id: number;
  readonly number: number;
  readonly arabicText: string;
  readonly persianText: string;
}

/** The recording of a page by one reciter. */
export interface PageRecitation {
  readonly id: number;
  readonly link: string;
  readonly reciter: string;
}

/** A page of the Quran as the service gives it. It is there with every verse, or not at all. */
export interface ServerQuranPage {
  /** By which the service knows it. On the phone, pages go by their numbers. */
  readonly id: number;
  readonly number: number;
  readonly suraName: string;
  readonly verses: readonly ServerPageVerse[];
  readonly recitations: readonly PageRecitation[];
}

export function readServerQuranPage(record: JsonRecord): ServerQuranPage {
  const id = record.integer("id");
  const verses = record.list("verse") ?? [];
  if (id === undefined || verses.length === 0) throw new Error("The service sent no page of the Quran");
  return {
    id,
    number: record.integer("number") ?? id,
    suraName: record.record("sore").text("name") ?? "",
    verses: verses.map((verse) => readVerse(new JsonRecord(verse))),
    recitations: record.records("pageReader", readRecitation),
  };
}

export const serverPageTitle = ({ suraName, number }: ServerQuranPage): string =>
  text("quran_title", suraName, number);

function readVerse(record: JsonRecord): ServerPageVerse {
  const [id, arabicText] = [record.integer("id"), record.filledText("arabicText")];
  if (id === undefined || arabicText === undefined) throw new Error("A verse came without its text");
  return {
    id,
    number: record.integer("weight") ?? 0,
    arabicText: arabicText.trim(),
    persianText: record.text("persianText")?.trim() ?? "",
  };
}

/** One without a link, or with one that others could read and change on its way, can't be played. */
function readRecitation(record: JsonRecord): PageRecitation | undefined {
  const id = record.integer("id");
  const link = parseServiceAddress(record.text("voice"))?.href;
  if (id === undefined || !link) return undefined;
  return { id, link, reciter: record.record("reader").text("name") ?? "" };
}
