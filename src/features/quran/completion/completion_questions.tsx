import type { ReactNode } from "react";
import { text } from "../../../l10n/texts";
import { GradientButton } from "../../../ui/controls/gradient_button";
import { Icon } from "../../../ui/controls/icon";
import { ConfirmDialog } from "../../../ui/feedback/confirm_dialog";
import { DialogCard } from "../../../ui/feedback/dialog_card";
import { type DialogOptions, showAppDialog } from "../../../ui/feedback/show_dialog";
import { useBackGuard, useRoute } from "../../../ui/screen/route_context";
import styles from "./completion_questions.module.css";

/** The page was read: what the user does then; nothing when he reads on. */
export const askHowToGoOn = () => ask<"continue" | "finish">(<EndQuestion />);

/** True when the user doesn't want to read the page. */
export const askWhetherToGiveBack = () => ask<true>(<GiveBackQuestion />);

export const tellThatTimeIsOver = () => ask<void>(<TimeIsOver />, { dismissible: false });

/** The system's back gives no answer. */
const ask = <Answer,>(question: ReactNode, options?: DialogOptions): Promise<Answer | undefined> =>
  showAppDialog<Answer>(() => <WithoutBack>{question}</WithoutBack>, options).closed;

function WithoutBack({ children }: { children: ReactNode }) {
  useBackGuard(true, () => {});
  return children;
}

function EndQuestion() {
  const dialog = useRoute<"continue" | "finish">();
  const foot = (
    <div className={styles.answers}>
      <GradientButton
        label={text("continue_2")}
        height={50}
        margin={0}
        onPress={() => dialog.close("continue")}
      />
      <GradientButton label={text("finish")} height={50} margin={0} onPress={() => dialog.close("finish")} />
      <GradientButton
        label={text("close")}
        gradient="var(--cancel-gradient)"
        height={50}
        margin={0}
        onPress={() => dialog.close()}
      />
    </div>
  );
  return (
    <DialogCard label={text("end_recite")} foot={foot}>
      <div className={styles.question}>
        <Icon name="check_outline" size={75} color="var(--accent-teal)" />
        <h2 className={styles.title}>{text("end_recite")}</h2>
        <p>{text("end_recite_description")}</p>
      </div>
    </DialogCard>
  );
}

function GiveBackQuestion() {
  const dialog = useRoute<true>();
  return (
    <ConfirmDialog
      icon="report_content"
      iconSize={60}
      scheme="red"
      cancelLabel={text("no")}
      onConfirm={() => dialog.close(true)}
    >
      {text("cancel_recite")}
    </ConfirmDialog>
  );
}

function TimeIsOver() {
  const dialog = useRoute();
  return (
    <ConfirmDialog
      icon="timer"
      iconSize={80}
      title={text("end_time")}
      confirmLabel={text("end_recite_1")}
      singleButton
      onConfirm={() => dialog.close()}
    >
      {text("end_recite_notice")}
    </ConfirmDialog>
  );
}
