import { appNavigator, pushScreenRoute } from "../../../core/navigation/navigation";
import { serviceRegistry } from "../../../core/registry/service_registry";
import { SettingsStore } from "../../../core/settings/settings_store";
import { text } from "../../../l10n/texts";
import { ConfirmDialog } from "../../../ui/feedback/confirm_dialog";
import { showAppDialog } from "../../../ui/feedback/show_dialog";
import { showFailure } from "../../../ui/feedback/show_request_failure";
import type { City } from "../data/city";
import { getSelectedCalendarCity, hasChosenCity, horizonAnswerKey } from "../data/selected_city";
import { ensurePositionPermission } from "./ensure_position_permission";
import { selectCityByPosition } from "./select_city_by_position";

/**
 * Asks whoever hears Tehran's azan only because he has never chosen a city whether it is to be that of the city where
 * the phone is. Who closes the question by a tap beside it, or ends up without a city, hears it again.
 */
export async function offerHorizonByPosition(): Promise<void> {
  const { top } = appNavigator();
  const settings = serviceRegistry.get(SettingsStore);
  if (settings.has(horizonAnswerKey) || (await hasChosenCity())) return;
  const city = (await getSelectedCalendarCity())?.city;
  // Whoever has gone on meanwhile is asked another time. Or he is asked already: saving the azan and leaving its
  // settings both lead here.
  if (city && appNavigator().top === top) ask(city, () => void settings.write(horizonAnswerKey, true));
}

function ask(city: City, refuse: () => void): void {
  // Otherwise he would go on hearing another city's azan, and believe that it is his.
  const chooseCity = (failure?: unknown) => {
    void pushScreenRoute("CalendarCityScreen");
    if (failure) showFailure(failure);
  };
  const dialog = showAppDialog(() => (
    <ConfirmDialog
      icon="location_pin"
      title={text("horizon")}
      cancelLabel={text("no")}
      onCancel={refuse}
      onConfirm={async () => {
        dialog.close();
        if (await ensurePositionPermission()) await selectCityByPosition(chooseCity);
        else chooseCity();
      }}
    >
      {`${text("notice_horizon")}\n\n${text("this_city")} : ${city.name}`}
    </ConfirmDialog>
  ));
}
