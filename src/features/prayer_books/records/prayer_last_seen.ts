import { openApplicationDatabase } from "../../../core/database/open_databases";
import type { TextPlace } from "../../../ui/reader/text_place";
import { type PrayerKind, prayerKinds } from "./prayer_kind";

/** A text that the user has opened, and how far it was read. */
export interface PrayerLastSeenRecord {
  readonly kind: PrayerKind;
  readonly id: number;
  readonly title: string;
  readonly place: TextPlace;
}

/** How the stored rows name the kinds. */
const storedKinds: Readonly<Record<PrayerKind, string>> = {
  pray: "pray",
  mafatih: "mafatih",
  sahifeh: "sahifeh",
  nahjol: "nahjol",
  sahifehKamel: "sahifeh_kamel",
};

const keptCount = 10;

/** A text has been opened: it is now the newest. */
export async function savePrayerLastSeen({ kind, id, title, place }: PrayerLastSeenRecord): Promise<void> {
  const database = await openApplicationDatabase();
  await database.transaction([
    {
      sql: "DELETE FROM prayer_recent_view WHERE related_id = ? AND type = ?",
      values: [id, storedKinds[kind]],
    },
    {
      sql: "INSERT INTO prayer_recent_view (related_id, title, type, scrollOffset) VALUES (?, ?, ?, ?)",
      values: [id, title, storedKinds[kind], String(place)],
    },
    {
      sql: `DELETE FROM prayer_recent_view
        WHERE id NOT IN (SELECT id FROM prayer_recent_view ORDER BY id DESC LIMIT ${keptCount})`,
    },
  ]);
}

/** How far a text was read, when the user leaves it. */
export async function savePrayerPlace(kind: PrayerKind, id: number, place: TextPlace): Promise<void> {
  const database = await openApplicationDatabase();
  await database.execute("UPDATE prayer_recent_view SET scrollOffset = ? WHERE related_id = ? AND type = ?", [
    String(place),
    id,
    storedKinds[kind],
  ]);
}

/** What was read last, the newest first. */
export async function listPrayerLastSeenRecords(): Promise<PrayerLastSeenRecord[]> {
  const database = await openApplicationDatabase();
  const rows = await database.query<{ id: number; title: string; type: string; place: string }>(
    `SELECT related_id AS id, title, type, scrollOffset AS place FROM prayer_recent_view
     ORDER BY prayer_recent_view.id DESC`,
  );
  return rows.flatMap(({ type, place, ...row }) => {
    const kind = prayerKinds.find((kind) => storedKinds[kind] === type);
    return kind ? { ...row, kind, place: Number(place) || 0 } : [];
  });
}

export async function findPrayerPlace(kind: PrayerKind, id: number): Promise<TextPlace | undefined> {
  const records = await listPrayerLastSeenRecords();
  return records.find((record) => record.kind === kind && record.id === id)?.place;
}
