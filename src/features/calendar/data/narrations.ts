import { openApplicationDatabase } from "../../../core/database/open_databases";
import { localizedMapValue } from "../../../l10n/localized_map_value";

const shownNarrations = 20;

/** Some of the narrations on the phone, each time others in another order. */
export async function loadNarrations(): Promise<string[]> {
  const database = await openApplicationDatabase();
  const rows = await database.query(
    "SELECT * FROM narrations WHERE narration IS NOT NULL ORDER BY random() LIMIT ?",
    [shownNarrations],
  );
  return rows.map((row) => localizedMapValue(row, "narration")!);
}
