import { RequestHolder } from "../../../core/state/request_holder";
import type { CalendarDate } from "../../../dates/calendar_date";
import { formatCalendarDatePattern } from "../../../dates/format_calendar_date";
import { text } from "../../../l10n/texts";
import { Icon } from "../../../ui/controls/icon";
import { Text } from "../../../ui/controls/text";
import { MonthPlaceholder } from "../../../ui/dates/month_pager";
import { LoadedView } from "../../../ui/feedback/loaded_view";
import { Row } from "../../../ui/lists/row";
import { Skeleton } from "../../../ui/lists/skeleton";
import { Screen } from "../../../ui/screen/screen";
import { useHolder } from "../../../ui/screen/use_holder";
import pageStyles from "../abstinence.module.css";
import { AbstinenceBanner } from "../abstinence_banner";
import { AbstinenceRepository } from "../abstinence_repository";
import { AbstinenceCalendarView } from "../month_view/abstinence_calendar_view";
import type { AbstinenceScoreReport } from "../records/score_report";
import styles from "./report_card_screen.module.css";

export interface ReportCardArguments {
  /** That of the user's part in the programme. */
  readonly id: number;
  readonly start: CalendarDate;
}

/** What came of a programme: its days with their scores, and the points out of 200. */
export function ReportCardScreen({ args: { id, start } }: { args: ReportCardArguments }) {
  const report = useHolder(
    () => new RequestHolder((signal) => new AbstinenceRepository().readScoreReport(id, signal)),
  );
  return (
    <Screen>
      <div className={pageStyles.page}>
        <AbstinenceBanner title={text("report_card_sin_period")} icon="check_list" />
        <LoadedView holder={report} placeholder={<ReportPlaceholder system={start.system} />}>
          {(found) => <Report report={found} start={start} />}
        </LoadedView>
      </div>
    </Screen>
  );
}

const ReportPlaceholder = ({ system }: Pick<CalendarDate, "system">) => (
  <>
    <section className={`${pageStyles.card} ${pageStyles.calendar}`}>
      <Title>{text("abstinence_history_point")}</Title>
      <MonthPlaceholder system={system} />
    </section>
    <section className={pageStyles.card}>
      <Title>{text("abstinence_point")}</Title>
      <Skeleton height={70} />
      <Skeleton height={70} />
      <Skeleton lines={1} width={80} align="center" />
    </section>
  </>
);

function Report({ report, start }: { report: AbstinenceScoreReport; start: CalendarDate }) {
  const { attemptRate, scoreRate, dailyScores } = report;
  return (
    <>
      <section className={`${pageStyles.card} ${pageStyles.calendar}`}>
        <Title>{text("abstinence_history_point")}</Title>
        <AbstinenceCalendarView start={start} scores={dailyScores} />
      </section>
      <section className={pageStyles.card}>
        <div className={styles.head}>
          <Title>{text("abstinence_point")}</Title>
          <span className={styles.start}>
            <Icon name="clock" size={12} color="var(--accent-teal)" />
            {text("start_from", formatCalendarDatePattern(start, "d MMMM yyyy"))}
          </span>
        </div>
        <Points title={text("point_of_being_in_abandonment")} points={attemptRate} />
        <Points title={text("daily_evaluation_point")} points={scoreRate} />
        <div className={styles.total}>
          {`${text("total_point")} ${scoreRate + attemptRate}${text("from_two_hundred")}`}
          <Icon name="chart" size={20} color="var(--accent-teal)" />
        </div>
      </section>
    </>
  );
}

const Title = ({ children }: { children: string }) => (
  <Text as="h2" size={14} weight={700} color="title">
    {children}
  </Text>
);

const Points = ({ title, points }: { title: string; points: number }) => (
  <Row
    icon="document_1"
    title={title}
    trailing={`${points} (${text("point")})`}
    padding="22px 15px"
    radius={15}
    background="var(--field-fill)"
  />
);
