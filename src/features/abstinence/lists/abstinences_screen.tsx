import { useEffect } from "react";
import { pushScreenRoute } from "../../../core/navigation/navigation";
import { signedInNotifier } from "../../../core/session/signed_in_notifier";
import { text } from "../../../l10n/texts";
import { CreateButton } from "../../../ui/controls/create_button";
import { HelpTip } from "../../../ui/controls/help_tip";
import { HomeMenu } from "../../../ui/controls/home_menu";
import { runIfLoggedIn } from "../../../ui/feedback/run_if_logged_in";
import { showSignInDialog } from "../../../ui/feedback/show_sign_in_dialog";
import { Row } from "../../../ui/lists/row";
import { Screen } from "../../../ui/screen/screen";
import { useHolder, useHolderState } from "../../../ui/screen/use_holder";
import { askForReminderPermissions } from "../../../ui/settings/ask_for_reminder_permissions";
import styles from "../abstinence.module.css";
import { AbstinenceBanner } from "../abstinence_banner";
import { ProgrammeListHolder } from "./programme_list_holder";
import { ProgrammeListSection } from "./programme_list_section";

/** The programmes of forty days: those for everybody and the user's own. */
export function AbstinencesScreen() {
  const publicList = useHolder(() => new ProgrammeListHolder("public"));
  const privateList = useHolder(() => new ProgrammeListHolder("private"));
  const lists = [useHolderState(publicList), useHolderState(privateList)];

  const isSignedIn = useHolderState(signedInNotifier);
  // biome-ignore lint/correctness/useExhaustiveDependencies: another user has other lists
  useEffect(() => {
    void privateList.load();
    void publicList.load();
  }, [publicList, privateList, isSignedIn]);

  const isRefused = lists.some(({ loading }) => loading.status === "error" && loading.statusCode === 401);
  useEffect(() => {
    if (isRefused) showSignInDialog();
  }, [isRefused]);

  const create = () =>
    runIfLoggedIn(async () => {
      const created = await pushScreenRoute("CreateProgrammeScreen");
      // One may have been made without an answer.
      void privateList.load({ opens: created !== undefined });
      if (created) await askForReminderPermissions();
    });
  return (
    <Screen
      actions={
        <>
          <HelpTip>{text("abstinence_list_question")}</HelpTip>
          <HomeMenu />
        </>
      }
      footer={<CreateButton label={text("create_program")} onPress={create} />}
    >
      <div className={styles.page}>
        <AbstinenceBanner title={text("forty_day_sin_abandonment")} icon="check_list" />
        <ProgrammeListSection holder={publicList} title={text("public_forty_day_sin_program")} />
        <ProgrammeListSection holder={privateList} title={text("private_forty_day_sin_program")} />
        <Row
          icon="chart_3"
          iconColor="var(--accent-teal)"
          title={text("forty_day_sin_abandonment_history")}
          onPress={() => runIfLoggedIn(() => pushScreenRoute("AbstinenceHistoryScreen"))}
        />
      </div>
    </Screen>
  );
}
