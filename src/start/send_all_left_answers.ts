import { handleGlobalException } from "../core/logging/handle_global_exception";
import { listFormDrafts } from "../core/session/form_drafts";
import { runInOneWindow } from "../platform/locks/run_in_one_window";
import type { SendAnswer } from "../ui/questions/answers_holder";

/** By the first word of a draft's name. The second is an id. */
const senders: Readonly<Record<string, (id: number) => Promise<SendAnswer>>> = {
  competition: async (id) =>
    (await import("../features/competitions/play/competition_play")).answerCompetition(id),
  exam: async (id) => (await import("../features/courses/exams/exam_run")).sendExamAnswer(id),
};

/** Sends the answers to competitions and exams that the app has ended with, if there is still time for them. */
export const sendAllLeftAnswers = (): Promise<never> =>
  // Another window may be open at the questions, and sends its answers itself.
  runInOneWindow(
    "left answers",
    () => void sendAll().catch(handleGlobalException),
    () => {},
  );

async function sendAll(): Promise<void> {
  for (const name of listFormDrafts()) {
    const [kind = "", id] = name.split(" ");
    const send = await senders[kind]?.(Number(id));
    if (send) (await import("../ui/questions/open_answers")).sendLeftAnswers(name, send);
  }
}
