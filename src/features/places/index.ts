export type { City } from "./data/city";
export { moveCalendarCitiesToApplicationDatabase } from "./data/move_calendar_cities";
export { getSelectedCalendarCity, type SelectedCity, selectedCityChanges } from "./data/selected_city";
export { citiesSync, citySyncStatus } from "./data/sync_cities";
