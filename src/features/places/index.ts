export { HorizonButton } from "./city_list/horizon_button";
export type { City } from "./data/city";
export { phoneAheadOf, phoneTimeZone, timeZoneIn } from "./data/city_clock";
export { placesToChoose } from "./data/load_countries";
export { moveCalendarCitiesToApplicationDatabase } from "./data/move_calendar_cities";
export { PlaceRepository } from "./data/place_repository";
export {
  chooseCalendarCity,
  followSelectedCityElsewhere,
  getSelectedCalendarCity,
  selectedCityChanges,
} from "./data/selected_city";
export { SelectedCityHolder } from "./data/selected_city_holder";
export { citiesSync, citySyncStatus } from "./data/sync_cities";
export { useSelectedCity } from "./data/use_selected_city";
export { ensurePositionPermission } from "./position/ensure_position_permission";
export { offerHorizonByPosition } from "./position/offer_horizon_by_position";
export { selectCityByPosition } from "./position/select_city_by_position";
