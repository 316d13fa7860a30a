import { readServerTime, writeLocalTime } from "../../../core/sync/server_time";
import { syncHandlerNames } from "../../../core/sync/sync_handler_names";
import { cancelNotifications, rescheduleReminder } from "../data/notifications";
import { findReminder, writeAlerts } from "../data/reminder_store";
import { readTime, writeTime } from "../data/set_time";
import { reminderColors } from "../records/reminder";
import { makeSyncHandler } from "./make_sync_handler";

export const remindersSync = makeSyncHandler({
  table: "reminders",
  feature: "reminder",
  name: syncHandlerNames.reminders,
  path: "note/reminderApi/syncReminders/",
  requestKeys: { created: "createdReminder", edited: "editedReminder", deleted: "deletedReminder" },
  createdKey: "mobileCreatedReminder",
  write: (row) => ({
    title: row.title,
    date: writeLocalTime(readTime(row)),
    createdAt: writeLocalTime(row.createdAt),
    color: row.color,
    description: row.description,
    location: row.location,
    link: row.link,
    reminderCategory_id: row.categoryId,
  }),
  read(item) {
    const reminderTime = readServerTime(item, "dateObj");
    if (reminderTime === null) return undefined;
    const color = item.integer("color");
    return {
      title: item.text("title") ?? "",
      ...writeTime(reminderTime),
      color: reminderColors.some(({ id }) => id === color) ? color! : reminderColors[0].id,
      // The service spells it so.
      description: item.text("descrption") ?? null,
      location: item.text("location") ?? null,
      link: item.text("link") ?? null,
      categoryId: item.integer("reminderCategory_id") ?? null,
    };
  },
  readNew: () => ({ alertEnabled: 0, alertTimes: writeAlerts([0]) }),
  // The hour that was set stays the same in another time zone.
  contentOf: ({ title, reminderTime, timezoneOffset, color, description, location, link, categoryId }) => {
    const second = Math.floor((Number(reminderTime) - Number(timezoneOffset) * 60_000) / 1000);
    return JSON.stringify([title, second, color, description, location, link, categoryId]);
  },
  mergesEqual: true,
  async reschedule(id) {
    const reminder = await findReminder(id);
    await (reminder ? rescheduleReminder(reminder) : cancelNotifications("reminder", id));
  },
});
