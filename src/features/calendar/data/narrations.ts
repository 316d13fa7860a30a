import { openApplicationDatabase } from "../../../core/database/open_databases";
import { currentLanguage } from "../../../l10n/language";

const shownNarrations = 20;
const columns = { fa: "narration", en: "enNarration", ar: "arNarration", ur: "urNarration" } as const;

/** Some of the narrations that the phone has in the app's language, each time others in another order. */
export async function loadNarrations(): Promise<string[]> {
  const column = columns[currentLanguage().code];
  const database = await openApplicationDatabase();
  const rows = await database.query<{ text: string }>(
    `SELECT ${column} AS text FROM narrations WHERE ${column} > '' ORDER BY random() LIMIT ?`,
    [shownNarrations],
  );
  return rows.map(({ text }) => text);
}
