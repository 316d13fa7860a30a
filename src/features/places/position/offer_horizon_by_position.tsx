import { appNavigator, pushScreenRoute } from "../../../core/navigation/navigation";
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
const dialogName = "horizon";

/**
 * Asks whether the azan is to be that of the city where the phone is: whoever has left his city for another time
 * zone, and once whoever hears Tehran's only because he has never chosen a city. Who closes the question by a tap beside it
 * hasn't answered, and hears it again.
 */
export async function offerHorizonByPosition(): Promise<void> {
  const screen = appNavigator().topScreen;
  const hasChosen = await hasChosenCity();
  const selected = await getSelectedCalendarCity();
  // The cities may have come late, at a first start. Whoever has gone on meanwhile is asked another time.
  if (appNavigator().topScreen !== screen) return;
  const settings = serviceRegistry.get(SettingsStore);
  const zone = Intl.DateTimeFormat().resolvedOptions().timeZone;
  const hasLeft = selected && hasLeftCity(selected.city, zone, settings.readText(zoneKey));
  const settle = () => {
    void settings.write(zoneKey, zone);
    void settings.write(horizonOffered, true);
  };
  if (!hasLeft && (hasChosen || settings.readFlag(horizonOffered))) return settle();
  // Saving the azan and leaving its settings both lead here.
  if (appNavigator().state.some(({ name }) => name === dialogName)) return;
  const dialog = showAppDialog(
    () => (
      <ConfirmDialog
        icon="location_pin"
        title={text("horizon")}
        cancelLabel={text("no")}
        onCancel={settle}
        onConfirm={async () => {
          settle();
          dialog.close();
          if (await ensurePositionPermission()) await selectCityByPosition(chooseCity);
          else chooseCity();
        }}
      >
        {`${text("notice_horizon")}\n\n${text("this_city")} : ${selected?.city.name ?? text("tehran")}`}
      </ConfirmDialog>
    ),
    { name: dialogName },
  );
}

/** Where the position can't be had. Otherwise he would go on hearing another city's azan, and believe that it is his. */
function chooseCity(failure?: unknown): void {
  void pushScreenRoute("CalendarCityScreen");
  if (failure) showFailure(failure);
}
