import { pushScreenRoute } from "../../../core/navigation/navigation";
import type { CalendarDate } from "../../../dates/calendar_date";
import { convertCalendarDateToDateTime, julianDayOfDateTime } from "../../../dates/calendar_date_time";
import { text } from "../../../l10n/texts";
import { LabelButton } from "../../../ui/controls/label_button";
import { Pressable } from "../../../ui/controls/pressable";
import { LoadedView } from "../../../ui/feedback/loaded_view";
import { LoadingRow } from "../../../ui/lists/loading_row";
import { useHolder, useHolderState } from "../../../ui/screen/use_holder";
import { areAzanPermissionsGranted } from "../../../ui/settings/granted_permissions";
import { useGranted } from "../../../ui/settings/use_granted";
import { type City, citySyncStatus, HorizonButton, phoneAheadOf, SelectedCityHolder } from "../../places";
import { azanSettingsChanges, isAzanEnabled } from "../settings/azan_settings";
import { MinuteClock } from "../times/minute_clock";
import { prayerTimesIn } from "../times/prayer_times";
import { nextShownTime, shownTimes } from "../times/shown_times";
import { offerAzanActivation } from "./azan_prompts";
import { DayPrayerTimesRow } from "./day_prayer_times_row";
import styles from "./prayer_times_panel.module.css";
import { SunPath } from "./sun_path";

/** The prayer times of a day in the selected city, with the way to another city and to the azan. */
export function PrayerTimesPanel({ date }: { date: CalendarDate }) {
  const cityHolder = useHolder(() => new SelectedCityHolder());
  const now = useHolderState(useHolder(() => new MinuteClock()));
  const mayRing = useGranted(areAzanPermissionsGranted);
  const selected = useHolderState(cityHolder);
  const city = selected.status === "success" ? selected.data : undefined;
  const isSyncing = useHolderState(citySyncStatus) === "Loading";
  // Another method changes the times too.
  useHolderState(azanSettingsChanges);
  const isOn = isAzanEnabled();
  return (
    <section className={styles.panel}>
      <LoadedView
        holder={cityHolder}
        placeholder={
          <div className={styles.coming}>
            <LoadingRow />
          </div>
        }
      >
        {() =>
          city ? (
            <CityTimes city={city} date={convertCalendarDateToDateTime(date)} now={new Date(now)} />
          ) : (
            <div className={styles.waiting}>
              {isSyncing ? <LoadingRow label={text("updating_info")} /> : text("horizon_notice")}
            </div>
          )
        }
      </LoadedView>
      <div className={styles.buttons}>
        <HorizonButton />
        <LabelButton
          iconColor="var(--selection-blue)"
          color="var(--title-text)"
          padding="9px"
          icon={isOn ? "volume_up" : "volume_down"}
          label={text(isOn ? "play_adhan" : "activate_adhan_notification_2")}
          onPress={() => (isOn ? pushScreenRoute("AzanSettingsScreen") : offerAzanActivation(true))}
        />
      </div>
      {isOn && !mayRing && (
        <Pressable
          className={styles.warning}
          radius={12}
          onPress={() => pushScreenRoute("AppAccessSettingsScreen")}
        >
          {text("azan_warn")}
        </Pressable>
      )}
    </section>
  );
}

/** Today, the sun stands where it is, and the next time is named; on other days it stands at noon. */
function CityTimes({ city, date, now }: { city: City; date: Date; now: Date }) {
  const isToday = julianDayOfDateTime(date) === julianDayOfDateTime(now);
  const next = isToday ? nextShownTime(city, now) : undefined;
  // Late in the evening, the next dawn is tomorrow's, and comes at another minute than today's. Yesterday's midnight may
  // still be to come, and the dawn after it is today's.
  const shownDate = next && next.date > date ? next.date : date;
  const times = prayerTimesIn(city, shownDate);
  const { sunrise, dhuhr, sunset } = times;
  const passed = isToday ? (now.getTime() - sunrise.at) / (sunset.at - sunrise.at) : 0.5;
  const hoursAhead = phoneAheadOf(city, shownDate);
  const difference = describeWait(Math.abs(hoursAhead) * 3_600_000);
  return (
    <>
      <div className={styles.path}>
        <SunPath passed={passed >= 0 && passed <= 1 ? passed : undefined} />
        <p className={styles.next}>
          <strong>{next ? describeWait(next.at - now.getTime()) : dhuhr.clock}</strong>
          {next ? `${text("to")} ${text(shownTimes[next.name])}` : text(shownTimes.dhuhr)}
        </p>
      </div>
      <DayPrayerTimesRow times={times} next={next?.name} />
      {hoursAhead !== 0 && (
        <p className={styles.clock}>
          {text(hoursAhead > 0 ? "phone_clock_ahead" : "phone_clock_behind", difference)}{" "}
          {text("phone_clock_by_hand", city.name)}
        </p>
      )}
    </>
  );
}

function describeWait(milliseconds: number): string {
  const minutes = Math.round(milliseconds / 60_000);
  const hours = Math.floor(minutes / 60);
  const rest = minutes % 60 > 0 || hours === 0 ? `${minutes % 60} ${text("minutes")}` : "";
  return [hours > 0 && `${hours} ${text("hour")}`, rest].filter(Boolean).join(` ${text("and")} `);
}
