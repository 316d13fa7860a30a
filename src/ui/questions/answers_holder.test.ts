import { expect, it, vi } from "vitest";
import { ApiError } from "../../core/api/api_error";
import { JsonRecord } from "../../core/api/json_record";
import { AnswersHolder } from "./answers_holder";

const [first, second, third] = [1, 2, 3].map((id) => ({ id, number: id, text: `${id}` }));

/** A service that answers when the test says so. */
function start() {
  const requests: {
    choice: number;
    shouldHold: boolean;
    answer: (holds: boolean) => void;
    fail: () => void;
  }[] = [];
  const answers = new AnswersHolder(
    (_, { id }, shouldHold) =>
      new Promise((resolve, reject) => {
        const fail = () => reject(new Error("offline"));
        requests.push({ choice: id, shouldHold, answer: resolve, fail });
      }),
  );
  return { answers, requests };
}

it("sends the answers to one question one after the other, and the last tap wins", async () => {
  const { answers, requests } = start();
  const taps = [first!, second!, third!, third!].map((choice) => answers.answer(7, choice));
  await expect.poll(() => requests.length).toBe(1);
  requests[0]!.answer(true);
  await expect.poll(() => requests.length).toBe(2);
  expect(answers.state.chosen.get(7)).toBe(first);
  requests[1]!.answer(true);
  expect(await Promise.all(taps)).toEqual([false, false, true, false]);
  expect(requests.map(({ choice }) => choice)).toEqual([1, 3]);
  expect(answers.state).toMatchObject({ chosen: new Map([[7, third]]), sending: new Map() });
});

it("keeps the answer before one that failed, and marks each failed one until it is sent again", async () => {
  const { answers, requests } = start();
  const answer = async (question: number, choice: typeof first, end: "answer" | "fail") => {
    const run = answers.answer(question, choice!);
    await expect.poll(() => requests.length).toBe(1);
    requests.pop()![end](true);
    return run;
  };
  expect(await answer(7, first, "answer")).toBe(true);
  expect(await answer(7, second, "fail")).toBe(false);
  await answer(8, first, "answer");
  expect(answers.state.chosen.get(7)).toBe(first);
  expect(answers.state.failed).toEqual(new Map([[7, second]]));
  await answer(7, second, "answer");
  expect(answers.state).toMatchObject({
    chosen: new Map([
      [7, second],
      [8, first],
    ]),
    failed: new Map(),
  });
});

it("takes an answer back at a second tap, but not when the user returns to it from a lost one", async () => {
  const { answers, requests } = start();
  const taps = [first!, second!, first!].map((choice) => answers.answer(7, choice));
  requests[0]!.fail();
  await expect.poll(() => requests.length).toBe(2);
  requests[1]!.answer(true);
  expect(await Promise.all(taps)).toEqual([false, false, true]);
  for (const [choice, end] of [
    [second!, "fail"],
    [first!, "answer"],
    [first!, "fail"],
    [first!, "answer"],
  ] as const) {
    const run = answers.answer(7, choice);
    requests.at(-1)![end](requests.at(-1)!.shouldHold);
    await run;
  }
  expect(requests.map(({ choice, shouldHold }) => [choice, shouldHold])).toEqual([
    [1, true],
    [1, true],
    [2, true],
    [1, true],
    [1, false],
    [1, false],
  ]);
  expect(answers.state.chosen.size).toBe(0);
});

it("forgets an answer that was taken back", async () => {
  const { answers, requests } = start();
  const run = answers.answer(7, first!);
  requests[0]!.answer(false);
  expect(await run).toBe(true);
  expect(answers.state.chosen.size).toBe(0);
});

it("takes no answer after the end, but waits for those under way and sends a lost one again", async () => {
  const { answers, requests } = start();
  const run = answers.answer(7, first!);
  answers.end();
  expect(await answers.answer(8, first!)).toBe(false);
  const settled = answers.settle();
  requests[0]!.fail();
  await expect(settled).rejects.toThrow("offline");
  expect(await run).toBe(false);
  const settledAgain = answers.settle();
  await expect.poll(() => requests.length).toBe(2);
  requests[1]!.answer(true);
  await settledAgain;
  expect(answers.state).toMatchObject({ chosen: new Map([[7, first]]), failed: new Map() });
});

it("sends a lost answer again by itself, less and less often, until the service has taken or refused it", async () => {
  vi.useFakeTimers({ now: 0 });
  vi.spyOn(Math, "random").mockReturnValue(0);
  const refusal = new ApiError("badResponse", { status: 400, mediaType: "", json: new JsonRecord("") });
  const failures = [...Array(5).fill(new ApiError("timeout")), refusal];
  const seconds: number[] = [];
  const answers = new AnswersHolder(async () => {
    seconds.push(Date.now() / 1000);
    throw failures.shift();
  });
  await answers.answer(7, first!);
  await vi.advanceTimersByTimeAsync(600_000);
  expect(seconds).toEqual([0, 5, 15, 35, 75, 135]);
  vi.useRealTimers();
});
