import { JsonRecord } from "../../../core/api/json_record";
import { text } from "../../../l10n/texts";
import { readTitle } from "./book_part";
import { type PrayerRecitation, readPrayerRecitation } from "./prayer_recitation";

/** What stands together in a text: a passage with its translation, an instruction, or the words at its head. */
export interface PrayerRow {
  readonly kind: "head" | "passage" | "instruction";
  /** Of the passage or the instruction; the head has 0. */
  readonly id: number;
  /** Its place. */
  readonly weight: number;
  readonly arabicText: string;
  readonly persianText: string;
  readonly exegesis: string;
}

/** One text of a prayer book. */
export interface PrayerText {
  readonly id: number;
  readonly title: string;
  readonly rows: readonly PrayerRow[];
  readonly defaultRecitation?: PrayerRecitation;
}

/**
 * From an answer of the service, or from the rows of a package under the same names. A text of which a passage is
 * missing is none: nobody should pray it unaware of that.
 */
export function readPrayerText(json: JsonRecord): PrayerText {
  const id = json.integer("id");
  if (id === undefined) throw new Error("The text of a prayer has no id");
  const head = {
    kind: "head",
    id: 0,
    weight: 0,
    arabicText: trimmed(json, "arabicDescription"),
    persianText: trimmed(json, "persianDescription"),
    exegesis: "",
  } as const;
  const rows = [
    ...readPassages(json, "faraz", text("no_translate")),
    ...readPassages(json, "text"),
    ...json.records("instructions", readInstruction),
  ].sort((one, other) => one.weight - other.weight);
  return {
    id,
    title: readTitle(json),
    rows: head.arabicText || head.persianText ? [head, ...rows] : rows,
    defaultRecitation: readPrayerRecitation(json.record("defaultReader")),
  };
}

const readPassages = (json: JsonRecord, key: string, missingTranslation = ""): PrayerRow[] =>
  (json.list(key) ?? []).flatMap((value) => {
    const passage = new JsonRecord(value);
    // Some stand in the book in Persian alone, or are nothing but an exegesis.
    if (!["arabicText", "persianText", "persianExegisis"].some((name) => passage.filledText(name))) {
      // An empty line in the book is no passage.
      if (passage.text("arabicText") !== undefined) return [];
      throw new Error("A passage came without its text");
    }
    const arabicText = trimmed(passage, "arabicText");
    const isUntranslated = arabicText !== "" && !passage.has("persianText");
    return {
      kind: "passage",
      id: passage.integer("id") ?? 0,
      weight: passage.integer("weight") ?? 0,
      arabicText,
      persianText: isUntranslated ? missingTranslation : trimmed(passage, "persianText"),
      exegesis: trimmed(passage, "persianExegisis"),
    };
  });

const readInstruction = (json: JsonRecord): PrayerRow => ({
  kind: "instruction",
  id: json.integer("id") ?? 0,
  weight: json.integer("weight") ?? 0,
  arabicText: "",
  persianText: trimmed(json, "description"),
  exegesis: "",
});

const trimmed = (json: JsonRecord, key: string): string => json.text(key)?.trim() ?? "";
