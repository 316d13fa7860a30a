import { pushScreenRoute } from "../../../core/navigation/navigation";
import type { CalendarDate } from "../../../dates/calendar_date";
import { convertCalendarDateToDateTime } from "../../../dates/calendar_date_time";
import { text } from "../../../l10n/texts";
import { LabelButton } from "../../../ui/controls/label_button";
import { LoadedView } from "../../../ui/feedback/loaded_view";
import { LoadingRow } from "../../../ui/lists/loading_row";
import { useHolder, useHolderState } from "../../../ui/screen/use_holder";
import { type City, citySyncStatus, HorizonButton, phoneAheadOf, SelectedCityHolder } from "../../places";
import { azanSettingsChanges, isAzanEnabled } from "../settings/azan_settings";
import { prayerTimesIn } from "../times/prayer_times";
import { offerAzanActivation } from "./azan_prompts";
import { DayPrayerTimesRow } from "./day_prayer_times_row";
import styles from "./prayer_times_panel.module.css";

/** The prayer times of a day in the selected city, with the way to another city and to the azan. */
export function PrayerTimesPanel({ date }: { date: CalendarDate }) {
  const cityHolder = useHolder(() => new SelectedCityHolder());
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
            <CityTimes city={city} date={convertCalendarDateToDateTime(date)} />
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
    </section>
  );
}

function CityTimes({ city, date }: { city: City; date: Date }) {
  const hoursAhead = phoneAheadOf(city, date);
  return (
    <>
      <DayPrayerTimesRow times={prayerTimesIn(city, date)} />
      {hoursAhead !== 0 && (
        <p className={styles.clock}>
          {text(
            hoursAhead > 0 ? "phone_clock_ahead" : "phone_clock_behind",
            describeHours(Math.abs(hoursAhead)),
          )}{" "}
          {text("phone_clock_by_hand", city.name)}
        </p>
      )}
    </>
  );
}

function describeHours(count: number): string {
  const hours = Math.floor(count);
  const minutes = Math.round((count - hours) * 60);
  return [hours > 0 && `${hours} ${text("hour")}`, minutes > 0 && `${minutes} ${text("minutes")}`]
    .filter(Boolean)
    .join(` ${text("and")} `);
}
