import { isPassingFailure } from "../core/api/api_error";
import { JsonRecord } from "../core/api/json_record";
import { listFormDrafts, readFormDraft, storeFormDraft } from "../core/session/form_drafts";
import { waitForInternet } from "../platform/connectivity/connectivity";

/** Earlier versions of the app kept answers that were lost. They go out as long as there is time for them. */
export async function sendLeftAnswers(): Promise<void> {
  const forms = listFormDrafts().filter((form) => /^(competition|exam) \d+$/.test(form));
  if (forms.length === 0) return;
  await waitForInternet();
  const { CompetitionRepository } = await import("../features/competitions/competition_repository");
  const { ExamRepository } = await import("../features/courses/exams/exam_repository");
  for (const form of forms) {
    const [kind, id] = form.split(" ");
    const left = new JsonRecord(readFormDraft(form));
    const choices = Date.now() < (left.integer("end") ?? 0) ? left.record("choices").members : {};
    for (const [question, choice] of Object.entries(choices).map((entry) => entry.map(Number))) {
      const sent =
        kind === "exam"
          ? new ExamRepository().sendAnswer(Number(id), question!, choice!)
          : new CompetitionRepository().sendAnswer(question!, choice!);
      await sent.catch((error) => {
        // The next start tries again.
        if (isPassingFailure(error)) throw error;
      });
    }
    await storeFormDraft(form);
  }
}
