import { QuestionRun } from "../../../ui/questions/question_run";
import type { Exam, ExamResult } from "./exam";
import { type ExamRefusal, ExamRepository, examRefusal } from "./exam_repository";

/** An exam that the user takes. */
export class ExamRun extends QuestionRun<ExamResult> {
  constructor(exam: Exam, onRefused: (reason: ExamRefusal) => void) {
    const repository = new ExamRepository();
    super({
      start: async (signal) => {
        try {
          return await repository.start(exam, signal);
        } catch (error) {
          const refusal = examRefusal(error);
          if (refusal) onRefused(refusal);
          throw error;
        }
      },
      sendAnswer: async (question, choice, shouldHold) => {
        await repository.sendAnswer(exam.examId, question, choice.id);
        // The service keeps what it was sent; only the app takes an answer back.
        return shouldHold;
      },
      finish: () => repository.finish(exam),
    });
  }
}
