import { memo, type ReactNode, useEffect } from "react";
import { refreshCalendarWidgets } from "../../../core/home_screen/widgets";
import { handleGlobalException } from "../../../core/logging/handle_global_exception";
import type { CalendarDate } from "../../../dates/calendar_date";
import { text } from "../../../l10n/texts";
import { Heading } from "../../../ui/controls/heading";
import type { IconName } from "../../../ui/controls/icon";
import { IconButton } from "../../../ui/controls/icon_button";
import { DatesCard } from "../../../ui/dates/dates_card";
import { onNewDay } from "../../../ui/dates/on_new_day";
import { openTarget } from "../../../ui/screen/open_target";
import { Screen } from "../../../ui/screen/screen";
import { useHolder, useHolderState } from "../../../ui/screen/use_holder";
import { useReturn } from "../../../ui/screen/use_return";
import { offerAzanActivation, PrayerTimesPanel } from "../../azan";
import { ensureOfficialHijriMonths } from "../data/official_hijri_months";
import { showGoToDateDialog } from "../go_to_date/show_go_to_date_dialog";
import styles from "./calendar_main_screen.module.css";
import { CalendarPageHolder } from "./calendar_page_holder";
import { DayOccasions } from "./day_occasions";
import { HorizonTitle } from "./horizon_title";
import { MonthView } from "./month_view";
import { NarrationsStrip } from "./narrations_strip";
import { OccultationCounter } from "./occultation_counter";
import { showCalendarMenu } from "./show_calendar_menu";

export interface CalendarArguments {
  /** The day that it opens at, in the user's calendar; today when left out. */
  readonly date?: CalendarDate;
}

/** The page is seen before it asks something. */
const azanOfferDelay = 400;

/** The service may have failed when it was asked last, and another window may know more than this one. */
const followLunarMonths = (tries?: number) =>
  void ensureOfficialHijriMonths(tries).catch(handleGlobalException);

/** Drawn again for another day alone. */
const PrayerTimes = memo(PrayerTimesPanel);

/** A month, and what the chosen day is about. */
export function CalendarMainScreen({ args }: { args: CalendarArguments | undefined }) {
  const holder = useHolder(() => new CalendarPageHolder(args?.date));
  useEffect(() => onNewDay(() => holder.refreshToday()), [holder]);
  useEffect(() => {
    refreshCalendarWidgets().catch(handleGlobalException);
    followLunarMonths();
  }, []);
  // On the evening of a new moon, all come back at once: a busy service is asked only once.
  useReturn(() => followLunarMonths(1));
  useEffect(() => {
    const offer = setTimeout(() => offerAzanActivation(), azanOfferDelay);
    return () => clearTimeout(offer);
  }, []);
  const { today, occasions, spouseOccasions } = useHolderState(holder);
  const goToDate = async () => {
    const date = await showGoToDateDialog(holder.shownDate);
    if (date) holder.goTo(date);
  };
  return (
    <Screen
      title={<HorizonTitle />}
      actions={
        <>
          <IconButton
            icon="reminder_note"
            size={24}
            label={text("reminder_and_note")}
            onPress={() => openTarget({ screen: "NotesAndRemindersScreen" })}
          />
          <IconButton
            icon="hamber_menu"
            size={24}
            label="منو"
            onPress={() => showCalendarMenu(holder, goToDate)}
          />
        </>
      }
    >
      <div className={styles.page}>
        <div className={styles.dates}>
          <DatesCard date={holder.day} colors={["#43ccc7", "#8f93f7"]} onToday={() => holder.goTo(today)} />
        </div>
        <MonthView holder={holder} onGoToDate={goToDate} />
        <NarrationsStrip />
        <PrayerTimes date={holder.day} />
        <Section icon="timer_4" title={text("days_of_occultation")}>
          <OccultationCounter today={today} />
        </Section>
        <Section icon="document_3" title={text("occasions")}>
          <DayOccasions occasions={occasions} />
        </Section>
        <Section icon="document_3" title={text("spouse")}>
          <DayOccasions occasions={spouseOccasions} tinted />
        </Section>
      </div>
    </Screen>
  );
}

const Section = ({ icon, title, children }: { icon: IconName; title: string; children: ReactNode }) => (
  <section className={styles.section}>
    <Heading icon={icon}>{title}</Heading>
    {children}
  </section>
);
