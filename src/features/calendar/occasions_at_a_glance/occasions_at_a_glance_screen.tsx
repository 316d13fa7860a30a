import { text } from "../../../l10n/texts";
import { HomeMenu } from "../../../ui/controls/home_menu";
import { EmptyView } from "../../../ui/feedback/empty_view";
import { LoadedView } from "../../../ui/feedback/loaded_view";
import { Screen } from "../../../ui/screen/screen";
import { useHolder } from "../../../ui/screen/use_holder";
import { OccasionMonthCard } from "./occasion_month_card";
import styles from "./occasions_at_a_glance_screen.module.css";
import { YearOccasionsHolder } from "./year_occasions_holder";

export interface OccasionsArguments {
  /** Of the user's calendar. */
  readonly year: number;
}

/** All occasions of a year, month by month. */
export function OccasionsAtAGlanceScreen({ args: { year } }: { args: OccasionsArguments }) {
  const holder = useHolder(() => new YearOccasionsHolder(year));
  return (
    <Screen title={text("occasions_at_a_glance")} actions={<HomeMenu />}>
      <LoadedView holder={holder} errorMessage={text("unknown_error")}>
        {(months) =>
          months.length === 0 ? (
            <EmptyView message={text("not_have_event")} icon="calendar" />
          ) : (
            <div className={styles.months}>
              {months.map((month) => (
                <OccasionMonthCard key={month.month} group={month} />
              ))}
            </div>
          )
        }
      </LoadedView>
    </Screen>
  );
}
