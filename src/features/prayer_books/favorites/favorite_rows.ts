import { openApplicationDatabase } from "../../../core/database/open_databases";
import { serviceRegistry } from "../../../core/registry/service_registry";
import { hasAccessToken } from "../../../core/session/session_tokens";
import { SettingsStore } from "../../../core/settings/settings_store";
import type { PrayerListItem } from "../records/book_part";
import { type PrayerKind, prayerKinds } from "../records/prayer_kind";

export interface FavoriteRow extends PrayerListItem {
  readonly kind: PrayerKind;
  /** It is no favourite any more, but the service has still to hear of it. */
  readonly isRemoved: boolean;
}

/** The last row that the service may know of. Those after it were made signed out. */
const lastOwnedKey = "PRAYER_FAVORITES_LAST_ROW";

const isText = "type = ? AND ref_id = ?";
const codeOf = (kind: PrayerKind) => prayerKinds.indexOf(kind);

/** The favourites on this phone, at most one row for a text. */
export const favoriteRows = {
  /** The newest first. */
  async list(): Promise<FavoriteRow[]> {
    const database = await openApplicationDatabase();
    const rows = await database.query<{ id: number; title: string | null; type: number; isRemoved: number }>(
      `SELECT ref_id AS id, name AS title, type, deleted_at IS NOT NULL AS isRemoved
       FROM prayer_favorite ORDER BY prayer_favorite.id DESC`,
    );
    return rows.flatMap(({ id, title, type, isRemoved }) => {
      const kind = prayerKinds[type];
      return kind ? { id, title: title ?? "", kind, isRemoved: isRemoved === 1 } : [];
    });
  },

  async add(kind: PrayerKind, { id, title }: PrayerListItem): Promise<void> {
    const database = await openApplicationDatabase();
    await database.transaction([
      { sql: `DELETE FROM prayer_favorite WHERE ${isText}`, values: [codeOf(kind), id] },
      {
        sql: "INSERT INTO prayer_favorite (type, ref_id, name) VALUES (?, ?, ?)",
        values: [codeOf(kind), id, title],
      },
    ]);
    await this.claim();
  },

  /** Takes in what the service lists, except for what this phone knows too, be it as removed. */
  async takeList(kind: PrayerKind, items: readonly PrayerListItem[]): Promise<void> {
    const database = await openApplicationDatabase();
    await database.transaction(
      items.map(({ id, title }) => ({
        sql: `INSERT INTO prayer_favorite (type, ref_id, name) SELECT ?1, ?2, ?3
              WHERE NOT EXISTS (SELECT 1 FROM prayer_favorite WHERE type = ?1 AND ref_id = ?2)`,
        values: [codeOf(kind), id, title],
      })),
    );
    await this.claim();
  },

  /** A row that the service may know stays, marked, until `forgetRemoved`. */
  async remove(kind: PrayerKind, id: number): Promise<void> {
    const database = await openApplicationDatabase();
    const lastOwned = serviceRegistry.get(SettingsStore).readNumber(lastOwnedKey) ?? 0;
    await database.transaction([
      {
        sql: `UPDATE prayer_favorite SET deleted_at = ? WHERE ${isText} AND id <= ?`,
        values: [Math.floor(Date.now() / 1000), codeOf(kind), id, lastOwned],
      },
      {
        sql: `DELETE FROM prayer_favorite WHERE ${isText} AND deleted_at IS NULL`,
        values: [codeOf(kind), id],
      },
    ]);
  },

  /** One that the user has made anew stays. */
  async forgetRemoved(kind: PrayerKind, id: number): Promise<void> {
    const database = await openApplicationDatabase();
    await database.execute(`DELETE FROM prayer_favorite WHERE ${isText} AND deleted_at IS NOT NULL`, [
      codeOf(kind),
      id,
    ]);
  },

  /** Gives those that were made signed out to who is signed in now. */
  async claim(): Promise<void> {
    if (!hasAccessToken()) return;
    const settings = serviceRegistry.get(SettingsStore);
    const database = await openApplicationDatabase();
    const lastOwned = settings.readNumber(lastOwnedKey) ?? 0;
    const [row] = await database.query<{ last: number | null }>(
      "SELECT max(id) AS last FROM prayer_favorite",
    );
    const last = Math.max(row?.last ?? 0, lastOwned);
    if (last !== lastOwned) await settings.write(lastOwnedKey, last);
  },
};
