import { JsonRecord } from "../../core/api/json_record";
import { handleGlobalException } from "../../core/logging/handle_global_exception";
import { serviceRegistry } from "../../core/registry/service_registry";
import { readFormDraft, storeFormDraft } from "../../core/session/form_drafts";
import { AnswersHolder, type ChoiceByQuestion, type SendAnswer } from "./answers_holder";
import type { QuestionsToAnswer } from "./read_questions";

interface OpenAnswers {
  readonly answers: AnswersHolder;
  /** When the time to answer runs out. What was not sent until then must not count for a later try. */
  readonly end: number;
}

class AnswersByName extends Map<string, OpenAnswers> {}

function openAnswersByName(): AnswersByName {
  serviceRegistry.registerLazyIfAbsent(AnswersByName, () => new AnswersByName());
  return serviceRegistry.get(AnswersByName);
}

/**
 * The answers of what the user has begun or goes on with. Those that have not arrived yet outlive its page and the app:
 * they go out when they can, and stand there again when the user is back.
 */
export function openAnswers(name: string, begun: QuestionsToAnswer, send: SendAnswer): AnswersHolder {
  const known = openAnswersByName().get(name);
  if (known?.answers.isWaiting && !known.answers.state.isOver && Date.now() < known.end) {
    known.answers.update(begun.chosen);
    void known.answers.sendLost().catch(handleGlobalException);
    return known.answers;
  }
  known?.answers.close();
  const end = begun.secondsLeft ? Date.now() + begun.secondsLeft * 1000 : Number.MAX_SAFE_INTEGER;
  const answers = new AnswersHolder(send, begun.chosen, readWaiting(name, begun));
  openAnswersByName().set(name, { answers, end });
  answers.subscribe(() => storeWaiting(name, answers.waiting, end));
  void answers.sendLost().catch(handleGlobalException);
  return answers;
}

/** For what has ended. */
export function closeAnswers(name: string): void {
  openAnswersByName().get(name)?.answers.close();
  openAnswersByName().delete(name);
  storeWaiting(name, new Map(), 0);
}

function readWaiting(name: string, { questions, chosen }: QuestionsToAnswer): ChoiceByQuestion {
  const stored = new JsonRecord(readFormDraft(name));
  if (Date.now() > (stored.integer("end") ?? 0)) return new Map();
  const waiting = questions.flatMap(({ id, choices }) => {
    const choice = choices.find((one) => one.id === stored.record("choices").integer(String(id)));
    // The word that it had arrived may have been all that was lost.
    return choice && chosen.get(id)?.id !== choice.id ? [[id, choice] as const] : [];
  });
  return new Map(waiting);
}

function storeWaiting(name: string, waiting: ChoiceByQuestion, end: number): void {
  const choices = Object.fromEntries([...waiting].map(([question, { id }]) => [question, id]));
  storeFormDraft(name, waiting.size > 0 ? { end, choices } : undefined).catch(handleGlobalException);
}
