import { beforeEach, expect, it, vi } from "vitest";
import { SecondQuestions } from "./second_questions";

let questions: SecondQuestions;
let begin: number;
let askedAgain: number[];
const lost = 3600;

beforeEach(() => {
  vi.useFakeTimers();
  questions = new SecondQuestions();
  begin = Date.now();
  askedAgain = [];
  return () => vi.useRealTimers();
});

const secondsSinceBegin = () => Math.round((Date.now() - begin) / 1000);

const answerAfter = (seconds: number, status = 200) =>
  new Promise<Response>((answer) => setTimeout(answer, seconds * 1000, new Response(null, { status })));

/** Its answer comes after `first` seconds, that to the second question `second` seconds after that. */
const ask = (first: number, second: number, status?: number) =>
  questions.findAnswer(answerAfter(first), () => {
    askedAgain.push(secondsSinceBegin());
    return answerAfter(second, status);
  });

it.each([
  [
    "everything that got lost once one has its answer",
    lost,
    [1, 1, 1, 1],
    [15, 16, 16, 16],
    [16, 17, 17, 17],
  ],
  ["the next one when the second got lost, too", lost, [lost, 1, 1, 1], [15, 20, 21, 21], [21, 22, 22]],
  ["little of a slow service", 32, [32, 32, 32, 32], [15, 20, 30], [32, 32, 32, 32]],
])("asks again for %s", async (_, first, seconds, again, answered) => {
  const answeredAt: number[] = [];
  for (const second of seconds) void ask(first, second).then(() => answeredAt.push(secondsSinceBegin()));
  await vi.advanceTimersByTimeAsync(60_000);
  expect([askedAgain, answeredAt]).toEqual([again, answered]);
});

it("loses no time any more once a slow service answers in time", async () => {
  for (const first of [30, 1, lost]) {
    void ask(first, 30);
    await vi.advanceTimersByTimeAsync(30_000);
  }
  expect(askedAgain).toEqual([15, 75]);
});

it.each([
  [503, 200],
  [429, 200],
  [401, 401],
])(
  "gives for a second question that is refused with %i and a first that is answered later %i",
  async (refusal, status) => {
    const answer = ask(26, 1, refusal);
    await vi.advanceTimersByTimeAsync(26_000);
    expect((await answer).status).toBe(status);
  },
);
