import { todayInUserCalendar } from "../../../dates/calendar_date_time";
import { formatNumberWithoutTrailingZeros } from "../../../l10n/format_number_without_trailing_zeros";
import { text } from "../../../l10n/texts";
import { HomeMenu } from "../../../ui/controls/home_menu";
import { Text } from "../../../ui/controls/text";
import { MonthPlaceholder } from "../../../ui/dates/month_pager";
import { useToday } from "../../../ui/dates/use_today";
import { LoadedView } from "../../../ui/feedback/loaded_view";
import { runIfLoggedIn } from "../../../ui/feedback/run_if_logged_in";
import { sendCovered } from "../../../ui/feedback/send_covered";
import { showDeleteDialog } from "../../../ui/feedback/show_delete_dialog";
import { showToastMessage } from "../../../ui/feedback/toast";
import { Placeholder } from "../../../ui/lists/placeholder";
import { Skeleton } from "../../../ui/lists/skeleton";
import { useRoute } from "../../../ui/screen/route_context";
import { Screen } from "../../../ui/screen/screen";
import { useHolder, useHolderState } from "../../../ui/screen/use_holder";
import pageStyles from "../abstinence.module.css";
import { AbstinenceBanner } from "../abstinence_banner";
import { JoinProgrammeScreen } from "../join/join_programme_screen";
import { AbstinenceCalendarView } from "../month_view/abstinence_calendar_view";
import { ProgrammeSummary } from "../programme_summary";
import type { ProgrammeDetails } from "../records/programme";
import { NarrationCard } from "./narration_card";
import { buildProgrammeStatusText, hasProgrammeEnded, hasProgrammeStarted } from "./programme_days";
import { ProgrammeHolder } from "./programme_holder";
import { RelatedContents } from "./related_contents";
import { ScoreRing } from "./score_ring";
import { showScoreDialog } from "./show_score_dialog";

/** A programme that the user takes part in. It closes with true when he has left it. */
export function ProgrammeScreen({ args: { id } }: { args: { id: number } }) {
  const route = useRoute<true>();
  const holder = useHolder(() => new ProgrammeHolder(id));
  const state = useHolderState(holder);
  // Links and notifications also lead to programmes that he has not joined, or has left.
  if (state.status === "success" && !state.data.participation)
    return <JoinProgrammeScreen args={state.data} />;

  const withdraw = () =>
    runIfLoggedIn(() => {
      showDeleteDialog({
        title: text("delete_abstinence_title"),
        message: text("delete_abstinence"),
        cancelLabel: text("no"),
        onConfirm: async (dialog) => {
          dialog.close();
          if (await sendCovered(() => holder.withdraw())) route.close(true);
        },
      });
    });
  const entries = [
    { label: text("withdrawal_from_period"), icon: "giveup_abstinence", onSelect: withdraw },
  ] as const;
  return (
    <Screen actions={<HomeMenu entries={state.status === "success" ? entries : []} />}>
      <div className={pageStyles.page}>
        <AbstinenceBanner title={text("forty_day_sin_abandonment_program_information")} icon="check_list" />
        <LoadedView holder={holder} placeholder={<ProgrammePlaceholder />}>
          {(programme) => <Programme holder={holder} programme={programme} />}
        </LoadedView>
      </div>
    </Screen>
  );
}

const ProgrammePlaceholder = () => (
  <>
    <section className={`${pageStyles.card} ${pageStyles.calendar}`}>
      <MonthPlaceholder system={todayInUserCalendar().system} />
      <Skeleton lines={1} width={150} align="center" />
    </section>
    <Placeholder shape="textCard" />
  </>
);

interface ProgrammeProps {
  holder: ProgrammeHolder;
  programme: ProgrammeDetails;
}

function Programme({ holder, programme }: ProgrammeProps) {
  const { category, start, end, tagNames } = programme;
  const { score, average } = programme.participation!;
  const today = useToday();
  const hasStarted = hasProgrammeStarted(programme, today);

  const submitScore = async (points: number) => {
    const isTaken = (await sendCovered(() => holder.addScore(points))) !== undefined;
    if (isTaken) showToastMessage(text("point_registered"));
    return isTaken;
  };
  const giveScore = () => {
    if (hasProgrammeEnded(programme, todayInUserCalendar())) return showToastMessage(text("abstinence_end"));
    showScoreDialog({ title: category?.name ?? text("no_translate"), score, onSubmit: submitScore });
  };
  return (
    <>
      <section className={`${pageStyles.card} ${pageStyles.calendar}`}>
        <AbstinenceCalendarView key={today.day} start={start} />
        <Text size={13} weight={700} color="title" align="center">
          {buildProgrammeStatusText(programme, today)}
        </Text>
      </section>
      <section className={pageStyles.card}>
        <ProgrammeSummary category={category} start={start} end={end} />
        <ScoreRing
          hasStarted={hasStarted}
          color="var(--score-ring)"
          points={String(score)}
          onPress={giveScore}
        />
      </section>
      <section className={pageStyles.card}>
        <Text as="h2" size={14} weight={700} color="title">
          {text("my_average_point")}
        </Text>
        <ScoreRing
          hasStarted={hasStarted}
          color="#22c55e"
          points={formatNumberWithoutTrailingZeros(average, 2)}
        />
      </section>
      {tagNames.length > 0 && (
        <>
          {category?.guiltDescription?.trim() && <NarrationCard>{category.guiltDescription}</NarrationCard>}
          <RelatedContents tagNames={tagNames} />
        </>
      )}
    </>
  );
}
