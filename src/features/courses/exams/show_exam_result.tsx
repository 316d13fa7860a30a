import type { CSSProperties } from "react";
import { type TextKey, text } from "../../../l10n/texts";
import { Icon, type IconName } from "../../../ui/controls/icon";
import { ConfirmDialog } from "../../../ui/feedback/confirm_dialog";
import { showAppDialog } from "../../../ui/feedback/show_dialog";
import type { ExamResult } from "./exam";
import styles from "./show_exam_result.module.css";

/** Shows how an exam went. Gives whether the user has closed it by its button, and not by going back. */
export async function showExamResult(result: ExamResult): Promise<boolean> {
  const dialog = showAppDialog<true>(() => (
    <ConfirmDialog
      icon="finish"
      iconSize={85}
      title={text("exam_result")}
      headerGap={15}
      bodyPadding="5px 0 20px"
      singleButton
      confirmLabel={text("understood")}
      onConfirm={() => dialog.close(true)}
    >
      <Facts result={result} />
    </ConfirmDialog>
  ));
  return (await dialog.closed) ?? false;
}

function Facts({ result }: { result: ExamResult }) {
  const { rightAnswers, wrongAnswers, passScore, score, isPassed } = result;
  return (
    <div className={styles.result}>
      <dl className={styles.facts}>
        <Fact
          icon="question"
          color="#f99823"
          name="number_of_questions_title"
          value={rightAnswers + wrongAnswers}
        />
        <Fact icon="tick_square" color="#25dbbd" name="number_of_correct_answers" value={rightAnswers} />
        <Fact icon="close_square" color="#f24759" name="number_of_incorrect_answers" value={wrongAnswers} />
        <Fact icon="circle_tick" color="#964bfe" name="minimum_passing_score" value={passScore} />
        <Fact icon="chart" color="var(--selection-blue)" name="highest_score" value={score} />
      </dl>
      <p className={styles.verdict} data-passed={isPassed}>
        {text(isPassed ? "pass_in_exam" : "failed_in_exam")}
        <Icon name={isPassed ? "tick_square" : "close_square"} size={20} />
      </p>
    </div>
  );
}

interface FactProps {
  icon: IconName;
  color: string;
  name: TextKey;
  value: number;
}

const Fact = ({ icon, color, name, value }: FactProps) => (
  <div className={styles.fact} style={{ "--fact": color } as CSSProperties}>
    <span className={styles.disc}>
      <Icon name={icon} size={18} />
    </span>
    <dt>{text(name)}</dt>
    <dd>{value}</dd>
  </div>
);
