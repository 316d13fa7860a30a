import { calendarEventsSync } from "./data/sync_calendar_events";
import { religiousPracticesSync } from "./data/sync_religious_practices";

export { calendarChanges } from "./data/calendar_changes";
export { ensureOfficialHijriMonths } from "./data/official_hijri_months";
export { dhikrOfTheDay } from "./dhikr_of_the_day";
export const calendarSyncHandlers = [calendarEventsSync, religiousPracticesSync];
