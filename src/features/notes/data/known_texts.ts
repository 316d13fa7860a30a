import type { NoteEntries } from "../records/note";

/** What a note says, by the columns, with the names that the service has for them. */
export const noteTexts: Readonly<Record<Exclude<keyof NoteEntries, "reminderTime">, string>> = {
  title: "title",
  description: "text",
};

const trimmed = (text: string) => `trim(${text}, ' ' || char(9, 10, 13))`;

/** SQL for all that a note says as one value. The service may drop the blanks around them. */
export const noteText = (columns: readonly string[] = Object.keys(noteTexts)): string =>
  `json_array(${columns.map(trimmed)})`;

/** For a change of the user's: until the service has heard of it, the note knows what it said before. */
export const keepKnownText = `knownTexts = iif(localChanges > 0, knownTexts, json_array(${noteText()}))`;

/** What the note said before its user changed it. */
const textBefore = "knownTexts ->> 0";

/** Whether only the note's alarm has changed since then. */
export const isTextUnchanged = `${noteText()} = ${textBefore}`;

export const addKnownText = (text: string): string =>
  `knownTexts = json_insert(coalesce(knownTexts, '[]'), '$[#]', ${text})`;

/** Whether the note says something else, and hasn't said it before. */
export const isOtherText = (text: string): string =>
  `${text} NOT IN (SELECT ${noteText()} UNION ALL SELECT value FROM json_each(knownTexts))`;
