import { calendarEventsSync } from "./data/sync_calendar_events";
import { narrationsSync } from "./data/sync_narrations";
import { religiousPracticesSync } from "./data/sync_religious_practices";

export { calendarChanges } from "./data/calendar_changes";
export { ensureOfficialHijriMonths } from "./data/official_hijri_months";
export { dhikrOfTheDay, salawat } from "./dhikr_of_the_day";
export { showGoToDateDialog } from "./go_to_date/show_go_to_date_dialog";
export const calendarSyncHandlers = [narrationsSync, religiousPracticesSync, calendarEventsSync];
