import { pushScreenRoute } from "../../../core/navigation/navigation";
import { serviceRegistry } from "../../../core/registry/service_registry";
import { SettingsStore } from "../../../core/settings/settings_store";
import { text } from "../../../l10n/texts";
import { ConfirmDialog } from "../../../ui/feedback/confirm_dialog";
import { showAppDialog } from "../../../ui/feedback/show_dialog";
import { showFailure } from "../../../ui/feedback/show_request_failure";
import { hasLeftCity } from "../data/city_clock";
import { getSelectedCalendarCity, hasChosenCity } from "../data/selected_city";
import { ensurePositionPermission } from "./ensure_position_permission";
import { selectCityByPosition } from "./select_city_by_position";

const horizonOffered = "is_calendar_location_warning";
const zoneKey = "HORIZON_TIME_ZONE";

/**
 * Asks whether the azan is to be that of the city where the phone is: whoever has left his city for another time
 * zone, and once whoever hears Tehran's only because he has never chosen a city.
 */
export async function offerHorizonByPosition(): Promise<void> {
  const hasChosen = await hasChosenCity();
  const selected = await getSelectedCalendarCity();
  const settings = serviceRegistry.get(SettingsStore);
  const zone = Intl.DateTimeFormat().resolvedOptions().timeZone;
  const hasLeft = selected && hasLeftCity(selected.city, zone, settings.readText(zoneKey));
  void settings.write(zoneKey, zone);
  if (!hasLeft && (hasChosen || settings.readFlag(horizonOffered))) return;
  void settings.write(horizonOffered, true);
  const dialog = showAppDialog(() => (
    <ConfirmDialog
      icon="location_pin"
      title={text("horizon")}
      cancelLabel={text("no")}
      onConfirm={async () => {
        dialog.close();
        if (await ensurePositionPermission()) await selectCityByPosition(chooseCity);
        else chooseCity();
      }}
    >
      {`${text("notice_horizon")}\n\n${text("this_city")} : ${selected?.city.name ?? text("tehran")}`}
    </ConfirmDialog>
  ));
}

/** Where the position can't be had. Otherwise he would go on hearing another city's azan, and believe that it is his. */
function chooseCity(failure?: unknown): void {
  void pushScreenRoute("CalendarCityScreen");
  if (failure) showFailure(failure);
}
