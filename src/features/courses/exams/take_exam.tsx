import { pushScreenRoute } from "../../../core/navigation/navigation";
import { text } from "../../../l10n/texts";
import { ConfirmDialog } from "../../../ui/feedback/confirm_dialog";
import { showAppDialog } from "../../../ui/feedback/show_dialog";
import { endCourseReminders } from "../course_loss";
import type { Exam, ExamResult } from "./exam";
import { showExamResult } from "./show_exam_result";

/** What follows when the user has closed the result, by its button or by going back. */
export type AfterExam = (result: ExamResult, isUnderstood: boolean) => unknown;

/**
 * Lets the user take an exam, shows the result, and gives it as soon as the exam has closed. There is none when the
 * user leaves without ending it, when the time runs out and when the service refuses the exam.
 */
export async function takeExam(exam: Exam, onResultClosed?: AfterExam): Promise<ExamResult | undefined> {
  const result = await pushScreenRoute("ExamRunnerScreen", exam);
  if (result?.consequence) void endCourseReminders();
  if (result) void showExamResult(result).then((isUnderstood) => onResultClosed?.(result, isUnderstood));
  return result;
}

/** As `takeExam`, but first tells what it takes to pass. */
export async function startExam(
  exam: Exam,
  passScore: number,
  onResultClosed?: AfterExam,
): Promise<ExamResult | undefined> {
  const dialog = showAppDialog<true>(() => (
    <ConfirmDialog
      icon="catalogue"
      title={text("passing_score_requirement")}
      singleButton
      confirmLabel={text("start_exam")}
      onConfirm={() => dialog.close(true)}
    >
      {text("minimum_point_in_exam_text", passScore)}
    </ConfirmDialog>
  ));
  return (await dialog.closed) && takeExam(exam, onResultClosed);
}
