import { replaceScreen } from "../../../core/navigation/navigation";
import { text } from "../../../l10n/texts";
import { GradientButton } from "../../../ui/controls/gradient_button";
import { HelpTip } from "../../../ui/controls/help_tip";
import { HomeMenu } from "../../../ui/controls/home_menu";
import { runIfLoggedIn } from "../../../ui/feedback/run_if_logged_in";
import { sendCovered } from "../../../ui/feedback/send_covered";
import { shareTextAndFiles } from "../../../ui/feedback/share_text_and_files";
import { buildAppShareLink } from "../../../ui/media/app_share_link";
import { useRoute } from "../../../ui/screen/route_context";
import { Screen } from "../../../ui/screen/screen";
import { untilOnTop } from "../../../ui/screen/until_on_top";
import { askForReminderPermissions } from "../../../ui/settings/ask_for_reminder_permissions";
import styles from "../abstinence.module.css";
import { AbstinenceBanner } from "../abstinence_banner";
import { AbstinenceRepository } from "../abstinence_repository";
import { AbstinenceCalendarView } from "../month_view/abstinence_calendar_view";
import { participationChanges } from "../participation_changes";
import { ProgrammeSummary } from "../programme_summary";
import type { Programme } from "../records/programme";

const share = () =>
  shareTextAndFiles({
    title: text("share"),
    body: text("abstinence_share_title"),
    link: buildAppShareLink("JoinPublicAbstinences"),
  });

/** A public programme that the user has not joined yet. */
export function JoinProgrammeScreen({ args: programme }: { args: Programme }) {
  const route = useRoute();
  const { id, category, start, end } = programme;
  const join = () =>
    runIfLoggedIn(async () => {
      if (!(await sendCovered(() => new AbstinenceRepository().join(id)))) return;
      participationChanges.value = { programmeId: id, hasJoined: true };
      if (await untilOnTop(route)) void replaceScreen("AbstinenceProgrammeScreen", { id });
      await askForReminderPermissions();
    });
  return (
    <Screen
      actions={
        <>
          <HelpTip>{text("abstinence_join_question")}</HelpTip>
          <HomeMenu entries={[{ label: text("share"), icon: "share", onSelect: share }]} />
        </>
      }
    >
      <div className={styles.page}>
        <AbstinenceBanner title={text("join_public_abstinence")} icon="calendar" />
        {start && (
          <section className={`${styles.card} ${styles.calendar}`}>
            <AbstinenceCalendarView start={start} />
          </section>
        )}
        <section className={styles.card}>
          <ProgrammeSummary category={category} start={start} end={end} />
        </section>
        <GradientButton label={text("join_abstinence")} onPress={join} />
      </div>
    </Screen>
  );
}
