import { useEffect, useRef } from "react";
import type { Route } from "../../../core/navigation/navigator";
import { text } from "../../../l10n/texts";
import { GradientButton } from "../../../ui/controls/gradient_button";
import { ConfirmDialog } from "../../../ui/feedback/confirm_dialog";
import { showAppDialog } from "../../../ui/feedback/show_dialog";
import type { AnswersHolder } from "../../../ui/questions/answers_holder";
import type { Question } from "../../../ui/questions/question";
import { QuestionsSheet } from "../../../ui/questions/questions_sheet";
import { useRoute } from "../../../ui/screen/route_context";
import { useHolderState } from "../../../ui/screen/use_holder";
import { PlayScreen } from "./play_screen";
import styles from "./questions_overview_screen.module.css";

export interface QuestionsOverviewArguments {
  readonly questions: readonly Question[];
  readonly answers: AnswersHolder;
}

/** What the user wants next: the question with this id, or the end of the competition. */
export type QuestionsOverviewResult = number | "end";

/** All questions of the competition that is being played. */
export function QuestionsOverviewScreen({ args }: { args: QuestionsOverviewArguments }) {
  const { questions, answers } = args;
  const route = useRoute<QuestionsOverviewResult>();
  const { isOver } = useHolderState(answers);
  const question = useRef<Route>(undefined);
  useEffect(() => {
    if (!isOver) return;
    question.current?.close();
    route.close();
  }, [isOver, route]);

  const askToEnd = () => {
    question.current = showAppDialog((dialog) => (
      <ConfirmDialog
        title={text("end_of_competition")}
        cancelLabel={text("no")}
        onConfirm={() => {
          dialog.close();
          route.close("end");
        }}
      >
        {text("are_you_sure_to_end")}
      </ConfirmDialog>
    ));
  };
  return (
    <PlayScreen
      footer={
        <div className={styles.end}>
          <GradientButton label={text("end_of_competition")} fontSize={16} onPress={askToEnd} />
        </div>
      }
    >
      <QuestionsSheet questions={questions} answers={answers} onPick={({ id }) => route.close(id)} />
    </PlayScreen>
  );
}
