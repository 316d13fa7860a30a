import { openApplicationDatabase } from "../../../core/database/open_databases";

/** After a number was added at once, the campaign rests for as long as counting it would have taken. */
export interface OfflineLock {
  /** Milliseconds since 1970, as the end. */
  readonly lockedAt: number;
  readonly unlockAt: number;
}

export async function findOfflineLock(campaignId: number): Promise<OfflineLock | undefined> {
  const database = await openApplicationDatabase();
  const sql = "SELECT lockedAt, unlockAt FROM offlineLimitCampaign WHERE campaignId = ? LIMIT 1";
  const [lock] = await database.query<{ lockedAt: number; unlockAt: number }>(sql, [campaignId]);
  return lock;
}

/** In place of the campaign's earlier one. */
export async function saveOfflineLock(campaignId: number, lock: OfflineLock): Promise<void> {
  const database = await openApplicationDatabase();
  const values = [lock.unlockAt, lock.lockedAt, campaignId];
  const update = "UPDATE offlineLimitCampaign SET unlockAt = ?, lockedAt = ? WHERE campaignId = ?";
  if ((await database.execute(update, values)).changes > 0) return;
  const insert = "INSERT INTO offlineLimitCampaign (unlockAt, lockedAt, campaignId) VALUES (?, ?, ?)";
  await database.execute(insert, values);
}
