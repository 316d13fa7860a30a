import { GradientButton } from "../controls/gradient_button";
import { useRoute } from "../screen/route_context";
import type { AnswersHolder } from "./answers_holder";
import { askWhileRunning, type RunQuestion, useCloseAtEnd } from "./ask_while_running";
import type { Question } from "./question";
import { QuestionScreen } from "./question_screen";
import styles from "./questions_overview_screen.module.css";
import { QuestionsSheet } from "./questions_sheet";

export interface QuestionsOverviewArguments {
  readonly questions: readonly Question[];
  readonly answers: AnswersHolder;
  readonly endLabel: string;
  /** Asked before the end. */
  readonly endQuestion: RunQuestion;
}

/** What the user wants next: the question with this id, or the end. */
export type QuestionsOverviewResult = number | "end";

/** All questions of the exam or the competition that the user is taking. It closes when the time is up. */
export function QuestionsOverviewScreen({ args }: { args: QuestionsOverviewArguments }) {
  const { questions, answers, endLabel, endQuestion } = args;
  const route = useRoute<QuestionsOverviewResult>();
  useCloseAtEnd(answers);
  const askToEnd = () => askWhileRunning(answers, { ...endQuestion, onConfirm: () => route.close("end") });
  return (
    <QuestionScreen
      footer={
        <div className={styles.end}>
          <GradientButton label={endLabel} fontSize={16} onPress={askToEnd} />
        </div>
      }
    >
      <QuestionsSheet questions={questions} answers={answers} onPick={({ id }) => route.close(id)} />
    </QuestionScreen>
  );
}
