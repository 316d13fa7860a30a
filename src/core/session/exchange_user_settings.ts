import type { ScheduledNotification } from "../../platform/notifications/notification_content";
import type { SettingsValue } from "../../platform/settings_storage/settings_storage";
import { parseSchedules, schedulesKey } from "../notifications/notification_manager";
import { parseNotificationPayload } from "../notifications/notification_payload";
import { serviceRegistry } from "../registry/service_registry";
import { userSettings } from "../settings/settings_keys";
import { SettingsStore } from "../settings/settings_store";

type Values = Readonly<Record<string, SettingsValue | undefined>>;

const settings = () => serviceRegistry.get(SettingsStore);
const asideKey = (user: number) => `SETTINGS_OF_USER_${user}` as const;

export const hasSettingsAside = (user: number): boolean => settings().has(asideKey(user));
export const forgetSettingsAside = (user: number): Promise<void> => settings().remove(asideKey(user));

/** The newest of the notifications that are scheduled: their ids grow. */
export const findLastNotification = (): number =>
  Math.max(0, ...parseSchedules(settings().read(schedulesKey)).map(idOf));

/**
 * Lays the settings of one user aside and brings back those of another. What was scheduled after the last notification
 * of the first one stays. A second run changes nothing.
 */
export async function exchangeUserSettings(
  from: number,
  to: number,
  lastNotification = Number.POSITIVE_INFINITY,
): Promise<void> {
  const store = settings();
  const schedules = parseSchedules(store.read(schedulesKey));
  const isLeft = (schedule: ScheduledNotification) => idOf(schedule) <= lastNotification;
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

const idOf = ({ content }: ScheduledNotification): number =>
  parseNotificationPayload(content.payload)?.notificationId ?? 0;
