import type { ScheduledNotification } from "../../platform/notifications/notification_content";
import type { SettingsValue } from "../../platform/settings_storage/settings_storage";
import type { LastRows } from "../database/exchange_user_rows";
import { parseSchedules, schedulesKey } from "../notifications/notification_manager";
import { parseNotificationPayload } from "../notifications/notification_payload";
import { notificationSources } from "../notifications/notification_sources";
import { serviceRegistry } from "../registry/service_registry";
import { userSettings } from "../settings/settings_keys";
import { SettingsStore } from "../settings/settings_store";

/** What of the user's was there when he signed out. Without it, all that lies on the phone is his. */
export interface LeftData {
  readonly lastRows: LastRows;
  readonly lastNotification: number;
}

type Values = Readonly<Record<string, SettingsValue | undefined>>;

const settings = () => serviceRegistry.get(SettingsStore);
const asideKey = (user: number) => `SETTINGS_OF_USER_${user}` as const;

export const hasSettingsAside = (user: number): boolean => settings().has(asideKey(user));
export const forgetSettingsAside = (user: number): Promise<void> => settings().remove(asideKey(user));

/** The newest of the notifications that are scheduled: their ids grow. */
export const findLastNotification = (): number =>
  Math.max(0, ...parseSchedules(settings().read(schedulesKey)).map(idOf));

/**
 * Lays the settings of one user aside and brings back those of another. What was scheduled since the first one left
 * stays. A second run changes nothing.
 */
export async function exchangeUserSettings(from: number, to: number, left?: LeftData): Promise<void> {
  const store = settings();
  const schedules = parseSchedules(store.read(schedulesKey));
  const isLeft = (schedule: ScheduledNotification) =>
    !left || idOf(schedule) <= left.lastNotification || isOfRow(schedule, left.lastRows);
  if (!hasSettingsAside(from)) {
    const values: Values = {
      ...Object.fromEntries(userSettings.map((key) => [key, store.read(key)])),
      [schedulesKey]: JSON.stringify(schedules.filter(isLeft)),
    };
    await store.write(asideKey(from), JSON.stringify(values));
  }
  const own: Values = JSON.parse(store.readText(asideKey(to)) ?? "{}");
  const kept = schedules.filter((schedule) => !isLeft(schedule));
  const values: Values = {
    ...own,
    [schedulesKey]: JSON.stringify([...kept, ...parseSchedules(own[schedulesKey])]),
  };
  for (const key of userSettings) {
    const value = values[key];
    await (value === undefined ? store.remove(key) : store.write(key, value));
  }
}

/** Planned anew, a note or reminder has another notification and is still its user's. */
function isOfRow({ content }: ScheduledNotification, lastRows: LastRows): boolean {
  const { provider, tag } = parseNotificationPayload(content.payload) ?? {};
  const { note, reminder } = notificationSources;
  const isOf = (source: typeof note, table: string) =>
    provider === source.provider && Number(tag) <= (lastRows[table] ?? 0);
  return isOf(note, "notes") || isOf(reminder, "reminders");
}

const idOf = ({ content }: ScheduledNotification): number =>
  parseNotificationPayload(content.payload)?.notificationId ?? 0;
