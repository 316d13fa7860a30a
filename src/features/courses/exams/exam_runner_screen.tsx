import { useEffect, useState } from "react";
import { pushScreenRoute, returnToFirstScreen } from "../../../core/navigation/navigation";
import { text } from "../../../l10n/texts";
import { LoadedView } from "../../../ui/feedback/loaded_view";
import { sendCovered } from "../../../ui/feedback/send_covered";
import { askWhileRunning, type RunQuestion } from "../../../ui/questions/ask_while_running";
import { QuestionPager } from "../../../ui/questions/question_pager";
import { QuestionScreen } from "../../../ui/questions/question_screen";
import { QuestionSkeleton } from "../../../ui/questions/question_skeleton";
import { useBackGuard, useRoute } from "../../../ui/screen/route_context";
import { useHolder, useHolderState } from "../../../ui/screen/use_holder";
import { endCourseReminders } from "../course_loss";
import type { Exam, ExamResult } from "./exam";
import type { ExamRefusal } from "./exam_repository";
import { ExamRun } from "./exam_run";
import { showExamNotice } from "./show_exam_notice";

/** Where an exam is taken. It closes with the result once the user has ended it, and with nothing otherwise. */
export function ExamRunnerScreen({ args: exam }: { args: Exam }) {
  const route = useRoute<ExamResult>();
  const leave = () => route.close();
  const refuse = (reason: ExamRefusal) => {
    if (reason === "closed") leave();
    if (reason === "removed") void endCourseReminders();
    showExamNotice(reason, reason === "removed" ? returnToFirstScreen : leave);
  };
  const run = useHolder(() => new ExamRun(exam, refuse));
  const state = useHolderState(run);
  const answers = state.status === "success" ? state.data.answers : undefined;
  const [selected, select] = useState(0);

  const finish = async () => {
    const end = await sendCovered(() => run.finish(), { onFailure: askToTryAgain });
    if (end) route.close(end.answer);
  };
  const askToTryAgain = () => {
    if (!answers || answers.state.isOver) return refuse("timeUp");
    askWhileRunning(answers, {
      title: text("error_exam_title"),
      icon: "noun_warning",
      iconSize: 130,
      scheme: "red",
      children: text("error_exam_description"),
      confirmLabel: text("try_again"),
      onConfirm: finish,
      cancelLabel: text("exit"),
      onCancel: leave,
    });
  };
  const askToEnd = () => answers && askWhileRunning(answers, { ...endQuestion(), onConfirm: finish });
  useBackGuard(answers !== undefined, askToEnd);
  useLeaveWarning(answers !== undefined);

  return (
    <QuestionScreen>
      <LoadedView holder={run} placeholder={<QuestionSkeleton />}>
        {({ questions, answers, secondsLeft }) => (
          <QuestionPager
            questions={questions}
            answers={answers}
            selected={selected}
            onSelect={select}
            secondsLeft={secondsLeft}
            onTimeUp={() => {
              // An end that the user has asked for in time still counts.
              if (run.isEnding) return;
              void answers.settle();
              refuse("timeUp");
            }}
            onOverview={async () => {
              const wish = await pushScreenRoute("QuestionsOverviewScreen", {
                questions,
                answers,
                endLabel: text("end_exam"),
                endQuestion: endQuestion(),
              });
              if (wish === "end") await finish();
            }}
            endLabel={text("end_exam")}
            onEnd={askToEnd}
          />
        )}
      </LoadedView>
    </QuestionScreen>
  );
}

const endQuestion = (): RunQuestion => ({
  title: text("confirm_end_exam"),
  icon: "finish",
  iconSize: 100,
  children: text("access_denied_message"),
});

/** The browser asks before it closes the page. */
function useLeaveWarning(active: boolean): void {
  useEffect(() => {
    if (!active) return;
    const warn = (event: BeforeUnloadEvent) => event.preventDefault();
    window.addEventListener("beforeunload", warn);
    return () => window.removeEventListener("beforeunload", warn);
  }, [active]);
}
