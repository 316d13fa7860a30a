import { widgetChannel } from "../../platform/phone_channel/phone_channel";

async function update(methods: readonly string[]): Promise<void> {
  for (const method of methods) await widgetChannel.invoke(method);
}

/** Redraws the dhikr counters on the phone's home screen. */
export const refreshHomeScreenWidgets = (): Promise<void> =>
  update(["update_small_counter", "update_counter"]);

/** Redraws the calendars and prayer times on the phone's home screen. */
export const refreshCalendarWidgets = (): Promise<void> =>
  update(["update_calendar", "update_datetime", "update_religious_times", "update_shamsi_calendar"]);
