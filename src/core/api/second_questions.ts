import { isPassingStatus } from "./api_error";
import { endsWithin } from "./time_limit";

/** A question that has no answer after so many milliseconds may have got lost, or its answer. */
const usualPatience = 15_000;

/**
 * Asks a second time for what may have got lost. It may also be that the service is slow, and it would stay so if every
 * phone asked it for everything twice. So one question goes out again. The others follow as soon as any answer comes in
 * time, since that shows that they did get lost, and otherwise one by one, after ever longer pauses.
 */
export class SecondQuestions {
  /** So many milliseconds the next one waits for its turn. */
  #pause = 0;
  #lastAnswerInTime = 0;

  /** The first answer that comes. */
  async findAnswer(first: Promise<Response>, askAgain: () => Promise<Response>): Promise<Response> {
    if (await this.#comesInTime(first)) return first;
    const silentSince = Date.now();
    while (this.#lastAnswerInTime < silentSince && Date.now() < silentSince + this.#pause) {
      if (await endsWithin(1000, first)) return first;
    }
    // 5, 15, 35 seconds.
    this.#pause = 2 * this.#pause + 5000;
    const second = askAgain();
    this.#comesInTime(second).catch(() => {});
    return takeFirst(first, second);
  }

  async #comesInTime(question: Promise<Response>): Promise<boolean> {
    if (!(await endsWithin(usualPatience, question))) return false;
    if (!isPassingStatus((await question).status)) {
      this.#pause = 0;
      this.#lastAnswerInTime = Date.now();
    }
    return true;
  }
}

/** The other isn't loaded. Where the service is too busy for the second question, it may still answer the first. */
async function takeFirst(first: Promise<Response>, second: Promise<Response>): Promise<Response> {
  const asked = [first, second];
  const taken = await Promise.any(
    asked.map((each) => each.then((answer) => (isPassingStatus(answer.status) ? first : answer))),
  );
  for (const each of asked) {
    each.then((answer) => (answer === taken ? undefined : answer.body?.cancel())).catch(() => {});
  }
  return taken;
}
