import { appNavigator, pushScreenRoute } from "../../../core/navigation/navigation";
import { serviceRegistry } from "../../../core/registry/service_registry";
import { SettingsStore } from "../../../core/settings/settings_store";
import { text } from "../../../l10n/texts";
import {
  degreesBetween,
  type Position,
  readPosition,
  readPositionPermission,
} from "../../../platform/position/position";
import { ConfirmDialog } from "../../../ui/feedback/confirm_dialog";
import { showAppDialog } from "../../../ui/feedback/show_dialog";
import { showFailure } from "../../../ui/feedback/show_request_failure";
import type { City } from "../data/city";
import { hasLeftCity } from "../data/city_clock";
import { getSelectedCalendarCity, hasChosenCity } from "../data/selected_city";
import { ensurePositionPermission } from "./ensure_position_permission";
import { selectCityByPosition } from "./select_city_by_position";

const answerKey = "HORIZON_ANSWER";
/** In degrees: from there on, an azan differs by some ten minutes. */
const farAway = 2;

interface Whereabouts {
  readonly zone: string;
  /** Where the app may know it. */
  place?: Position;
}

/**
 * Asks whether the azan is to be that of the city where the phone is: whoever has left his city for another time
 * zone, or, where the app may know it, for a place so far away that the azan differs by minutes; and once whoever
 * hears Tehran's only because he has never chosen a city. Who closes the question by a tap beside it hasn't answered,
 * and hears it again.
 */
export async function offerHorizonByPosition(): Promise<void> {
  const { top } = appNavigator();
  const here: Whereabouts = { zone: Intl.DateTimeFormat().resolvedOptions().timeZone };
  const located = readAllowedPosition().then((place) => {
    here.place = place;
  });
  const readCity = async () => (await getSelectedCalendarCity())?.city;
  const isFirst = !readAnswer() && !(await hasChosenCity());
  let city = await readCity();
  if (city && !isFirst && !isElsewhere(city, here)) {
    // That may take half a minute, and only a journey within the time zone needs it.
    await located;
    city = await readCity();
  }
  // Whoever has gone on meanwhile is asked another time. Or he is asked already: saving the azan and leaving its
  // settings both lead here.
  if (!city || appNavigator().top !== top) return;
  if (isFirst || isElsewhere(city, here)) ask(city, () => keepAnswer(here));
  else keepAnswer(here);
}

/** Where the phone was when its user answered last, or when there was nothing to ask. */
function readAnswer(): Whereabouts | undefined {
  const answer = serviceRegistry.get(SettingsStore).readText(answerKey);
  return answer === undefined ? undefined : JSON.parse(answer);
}

function keepAnswer({ zone, place }: Whereabouts): void {
  // Small steps add up to a journey.
  const answer: Whereabouts = { zone, place: place && hasMovedTo(place) ? place : readAnswer()?.place };
  void serviceRegistry.get(SettingsStore).write(answerKey, JSON.stringify(answer));
}

/** Whether the phone has probably left the city since the last answer. */
const isElsewhere = (city: City, { zone, place }: Whereabouts): boolean =>
  hasLeftCity(city, zone, readAnswer()?.zone) ||
  (place !== undefined && degreesBetween(place, city) > farAway && hasMovedTo(place));

function hasMovedTo(place: Position): boolean {
  const before = readAnswer()?.place;
  return !before || degreesBetween(place, before) > farAway;
}

/** Nothing where the app would have to ask for it, or where it can't be had. */
const readAllowedPosition = async (): Promise<Position | undefined> =>
  (await readPositionPermission()) === "granted" ? readPosition().catch(() => undefined) : undefined;

function ask(city: City, keepAnswer: () => void): void {
  // Otherwise he would go on hearing another city's azan, and believe that it is his.
  const chooseCity = (failure?: unknown) => {
    keepAnswer();
    void pushScreenRoute("CalendarCityScreen");
    if (failure) showFailure(failure);
  };
  const dialog = showAppDialog(() => (
    <ConfirmDialog
      icon="location_pin"
      title={text("horizon")}
      cancelLabel={text("no")}
      onCancel={keepAnswer}
      onConfirm={async () => {
        dialog.close();
        if (!(await ensurePositionPermission())) chooseCity();
        // Who goes back meanwhile hasn't answered, either.
        else if (await selectCityByPosition(chooseCity)) keepAnswer();
      }}
    >
      {`${text("notice_horizon")}\n\n${text("this_city")} : ${city.name}`}
    </ConfirmDialog>
  ));
}
