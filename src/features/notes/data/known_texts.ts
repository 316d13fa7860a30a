import type { Row } from "../../../platform/database/database";
import type { NoteEntries } from "../records/note";

/** What a note says, by the columns, with the names that the service has for them. */
export const noteTexts: Readonly<Record<Exclude<keyof NoteEntries, "reminderTime">, string>> = {
  title: "title",
  description: "text",
};

const columns = Object.keys(noteTexts);
const textNow = `json_array(${columns})`;

/** For a change of the user's: until the service has heard of it, the note knows what it said before. */
export const keepKnownText = `knownTexts = iif(localChanges > 0, knownTexts, json_array(${textNow}))`;

/** For what is about to be sent: it may arrive although no answer comes. */
export const keepSentTexts = `
  UPDATE notes SET knownTexts = json_insert(coalesce(knownTexts, '[]'), '$[#]', ${textNow})
  WHERE localChanges > 0 AND ${textNow} NOT IN (SELECT value FROM json_each(knownTexts))`;

/** The service may drop the blanks around a text. */
const join = (texts: readonly unknown[]) => JSON.stringify(texts.map((text) => String(text ?? "").trim()));

/** All that a note says, as one value. */
export const noteText = (note: Row): string => join(columns.map((column) => note[column]));

/** Nothing for a reminder. */
export const readKnownTexts = ({ knownTexts }: Row): string[] | undefined =>
  knownTexts === undefined
    ? undefined
    : (JSON.parse((knownTexts as string | null) ?? "[]") as unknown[][]).map(join);

export const writeKnownTexts = (texts: readonly string[]): string => `[${texts}]`;
