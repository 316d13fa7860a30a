import { useEffect, useState } from "react";
import type { ReligiousPracticeType } from "../../../core/links/parse_app_link";
import { pushScreenRoute } from "../../../core/navigation/navigation";
import { RequestHolder } from "../../../core/state/request_holder";
import {
  type CalendarDate,
  convertDateToCalendarSystem,
  julianDayOfCalendarDate,
} from "../../../dates/calendar_date";
import { convertCalendarDateToDateTime } from "../../../dates/calendar_date_time";
import { defaultCalendarForLanguage } from "../../../dates/calendar_system";
import { formatCalendarDatePattern } from "../../../dates/format_calendar_date";
import { weekdayEntries } from "../../../dates/weekdays";
import { text } from "../../../l10n/texts";
import { HomeMenu } from "../../../ui/controls/home_menu";
import { Icon } from "../../../ui/controls/icon";
import { LabelButton } from "../../../ui/controls/label_button";
import { Text } from "../../../ui/controls/text";
import { showDatePicker } from "../../../ui/dates/show_date_picker";
import { useToday } from "../../../ui/dates/use_today";
import { LoadedView } from "../../../ui/feedback/loaded_view";
import { Row } from "../../../ui/lists/row";
import { Screen } from "../../../ui/screen/screen";
import { useHolder, useHolderState } from "../../../ui/screen/use_holder";
import { calendarChanges } from "../data/calendar_changes";
import { type DayActs, loadDayActs } from "../data/day_acts";
import { dhikrOfTheDay } from "../dhikr_of_the_day";
import styles from "./day_acts_screen.module.css";

export interface DayActsArguments {
  /** Today when left out. */
  readonly date?: CalendarDate;
  /** The acts of this kind open at once, as a link to one of them wants it. */
  readonly type?: ReligiousPracticeType;
}

/** What tradition recommends for a day. */
export function DayActsScreen({ args }: { args: DayActsArguments | undefined }) {
  const today = useToday();
  const [chosen, setChosen] = useState(
    args?.date && convertDateToCalendarSystem(args.date, defaultCalendarForLanguage()),
  );
  const date = chosen ?? today;
  const [opening, setOpening] = useState(args?.type);
  const changes = useHolderState(calendarChanges);
  const changeDate = async () => {
    const picked = await showDatePicker({
      title: text("select_date"),
      confirmLabel: text("selection"),
      initial: date,
      allowToday: true,
    });
    if (!picked) return;
    setChosen(picked);
    setOpening(undefined);
  };
  const pattern = "EEEE d MMMM yyyy";
  return (
    <Screen title={text("daily_acts")} actions={<HomeMenu />}>
      <div className={styles.page}>
        <section className={styles.card}>
          <Icon name="calendar" size={24} color="var(--selection-blue)" />
          <div className={styles.texts}>
            <Text size={14} weight={700} color="title">
              {formatCalendarDatePattern(date, pattern)}
            </Text>
            <Text size={11}>
              {formatCalendarDatePattern(convertDateToCalendarSystem(date, "Hijri"), pattern)}
            </Text>
          </div>
          <LabelButton label={text("change_date")} color="var(--accent-text)" onPress={changeDate} />
        </section>
        <section className={styles.card} data-dhikr>
          <div className={styles.texts}>
            <Text size={11}>{text("daily_dhikr")}</Text>
            <Text size={15} weight={700} color="title" lines={2}>
              {dhikrOfTheDay(convertCalendarDateToDateTime(date))}
            </Text>
          </div>
        </section>
        <LoadedActs
          key={`${changes} ${julianDayOfCalendarDate(date)}`}
          date={date}
          opening={opening}
          onOpened={() => setOpening(undefined)}
        />
      </div>
    </Screen>
  );
}

interface LoadedActsProps {
  date: CalendarDate;
  opening: ReligiousPracticeType | undefined;
  onOpened: () => void;
}

function LoadedActs({ date, opening, onOpened }: LoadedActsProps) {
  const holder = useHolder(() => new RequestHolder(() => loadDayActs(date)));
  const state = useHolderState(holder);
  const acts = state.status === "success" ? state.data : undefined;
  useEffect(() => {
    // A new phone has none until the first sync brings them.
    if (!opening || !acts?.[opening].length) return;
    onOpened();
    openActs(text("daily_acts"), acts, opening, date);
  }, [acts, opening, onOpened, date]);
  return (
    <LoadedView holder={holder} placeholder={<Groups date={date} />}>
      {(loaded) => <Groups date={date} acts={loaded} />}
    </LoadedView>
  );
}

const openActs = (title: string, acts: DayActs, kind: ReligiousPracticeType, date: CalendarDate) =>
  pushScreenRoute("ActsListScreen", { title, acts: acts[kind], kind, date });

/** The acts by their kinds. Until they are loaded, the kinds alone. */
function Groups({ date, acts }: { date: CalendarDate; acts?: DayActs }) {
  const weekday = weekdayEntries()[(julianDayOfCalendarDate(date) + 2) % 7]!.fullName;
  const group = (kind: ReligiousPracticeType, title: string) => {
    const count = acts?.[kind].length;
    return (
      <Row
        title={title}
        icon="folder"
        trailing={
          count === undefined ? "" : count > 0 ? `${count} ${text("item_available")}` : text("no_have")
        }
        arrow={Boolean(count)}
        onPress={acts && count ? () => openActs(title, acts, kind, date) : undefined}
      />
    );
  };
  return (
    <>
      {group("daily", text("daily_acts"))}
      {group("weekly", `${text("daily_acts")} ${weekday}`)}
      {group("monthly", text("common_acts_of_month"))}
      <h2 className={styles.heading}>
        {text("special_acts_for_imam")} <small>{text("quran_page_reading_info_2")}</small>
      </h2>
      {group("special", text("special_acts"))}
    </>
  );
}
