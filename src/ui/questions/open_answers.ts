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
  const { chosen, secondsLeft } = begun;
  const end = secondsLeft ? Date.now() + secondsLeft * 1000 : Number.MAX_SAFE_INTEGER;
  const left = readWaiting(name);
  const lost = [...left.waiting].filter(
    // The word that it had arrived may have been all that was lost.
    ([question, { id }]) => Date.now() < left.end && chosen.get(question)?.id !== id,
  );
  return keep(name, new AnswersHolder(send, chosen, new Map(lost)), end);
}

/** Sends what an earlier start of the app has left: the user may not come back to the page in time. */
export function sendLeftAnswers(name: string, send: SendAnswer): void {
  const { waiting, end } = readWaiting(name);
  if (Date.now() < end && !openAnswersByName().has(name))
    keep(name, new AnswersHolder(send, new Map(), waiting), end);
}

/** How many answers may not have arrived. */
export const countWaiting = (name: string): number =>
  (openAnswersByName().get(name)?.answers ?? readWaiting(name)).waiting.size;

/** For what has ended. */
export function closeAnswers(name: string): void {
  openAnswersByName().get(name)?.answers.close();
  openAnswersByName().delete(name);
  storeWaiting(name, new Map(), 0);
}

function keep(name: string, answers: AnswersHolder, end: number): AnswersHolder {
  openAnswersByName().set(name, { answers, end });
  const store = () => storeWaiting(name, answers.waiting, end);
  answers.subscribe(store);
  store();
  void answers.sendLost().catch(handleGlobalException);
  return answers;
}

function readWaiting(name: string): { waiting: ChoiceByQuestion; end: number } {
  const stored = new JsonRecord(readFormDraft(name));
  const choices = Object.entries(stored.record("choices").members as Record<string, number>);
  return {
    waiting: new Map(choices.map(([question, id]) => [Number(question), { id }])),
    end: stored.integer("end") ?? 0,
  };
}

function storeWaiting(name: string, waiting: ChoiceByQuestion, end: number): void {
  const choices = Object.fromEntries([...waiting].map(([question, { id }]) => [question, id]));
  storeFormDraft(name, waiting.size > 0 ? { end, choices } : undefined).catch(handleGlobalException);
}
