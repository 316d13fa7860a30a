import { pushScreenRoute } from "../../../core/navigation/navigation";
import { RequestHolder } from "../../../core/state/request_holder";
import { formatCalendarDatePattern } from "../../../dates/format_calendar_date";
import { text } from "../../../l10n/texts";
import { Icon, type IconName } from "../../../ui/controls/icon";
import { Ring } from "../../../ui/controls/ring";
import { LoadedView } from "../../../ui/feedback/loaded_view";
import { Placeholder } from "../../../ui/lists/placeholder";
import { Repeat } from "../../../ui/lists/repeat";
import { Row } from "../../../ui/lists/row";
import { Screen } from "../../../ui/screen/screen";
import { useHolder } from "../../../ui/screen/use_holder";
import { CompetitionRepository } from "../competition_repository";
import { CompetitionsBanner } from "../competitions_banner";
import { writeQuestionCount } from "../page/competition_facts";
import type { CompetitionReport } from "../records/competition_report";
import styles from "./report_card_screen.module.css";

/** How the user did in a competition. */
export function CompetitionReportCardScreen({ args: id }: { args: number }) {
  const report = useHolder(
    () => new RequestHolder((signal) => new CompetitionRepository().readReport(id, signal)),
  );
  return (
    <Screen>
      <div className={styles.page}>
        <CompetitionsBanner title={text("competition_report")} icon="tick" />
        <LoadedView
          holder={report}
          placeholder={
            <Repeat count={2} gap={15}>
              <Placeholder shape="textCard" />
            </Repeat>
          }
        >
          {(found) => (
            <>
              <Report report={found} />
              <Row
                icon="document_2"
                title={text("view_answers")}
                onPress={() => pushScreenRoute("CompetitionAnswerSheetScreen", id)}
              />
            </>
          )}
        </LoadedView>
      </div>
    </Screen>
  );
}

function Report({ report }: { report: CompetitionReport }) {
  const { score = "—", nationalRank, participants = "—", playedAt } = report;
  return (
    <section className={styles.card}>
      <Ring colors={["#5471fd", "#25dbbd"]} strokeWidth={22} size={160}>
        <Icon name="chart" size={40} color="var(--accent-teal)" />
      </Ring>
      <p className={styles.score}>{`${text("my_point")} ${score}`}</p>
      {nationalRank !== undefined && (
        <p className={styles.rank}>
          {`${text("your_rank")} ${nationalRank} ${text("from")} ${participants} ${text("have_participate")}`}
        </p>
      )}
      <div className={styles.head}>
        <h2>{text("response_details")}</h2>
        {playedAt && (
          <span className={styles.date}>
            <Icon name="clock" size={15} />
            {text("start_from", formatCalendarDatePattern(playedAt, "yyyy/MM/dd"))}
          </span>
        )}
      </div>
      <div className={styles.tiles}>
        <Tile icon="document_1" label={text("total_questions")} count={report.questionCount} />
        <Tile icon="question" label={text("correct_answers")} count={report.rightAnswers} />
        <Tile icon="cross_circle" label={text("incorrect_answers")} count={report.wrongAnswers} />
      </div>
    </section>
  );
}

const Tile = ({ icon, label, count }: { icon: IconName; label: string; count?: number }) => (
  <div className={styles.tile}>
    <Icon name={icon} size={24} />
    <strong>{label}</strong>
    <span>{writeQuestionCount(count)}</span>
  </div>
);
