import { expect, it } from "vitest";
import { AnswersHolder } from "./answers_holder";

const [first, second] = [1, 2].map((id) => ({ id, number: id, text: `${id}` }));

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

it("sends the answers to one question one after the other, and takes back the one that holds", async () => {
  const { answers, requests } = start();
  const taps = [first!, second!, second!].map((choice) => answers.answer(7, choice));
  await expect.poll(() => requests.length).toBe(1);
  requests[0]!.answer(true);
  await expect.poll(() => requests.length).toBe(2);
  expect(answers.state).toMatchObject({ chosen: new Map([[7, first]]), sending: new Map([[7, second]]) });
  requests[1]!.answer(true);
  expect(await Promise.all(taps)).toEqual([false, true, false]);
  expect(answers.state).toMatchObject({ chosen: new Map([[7, second]]), sending: new Map() });
  const lost = answers.answer(7, second!);
  await expect.poll(() => requests.length).toBe(3);
  requests[2]!.fail();
  await lost;
  const run = answers.answer(7, second!);
  await expect.poll(() => requests.length).toBe(4);
  requests[3]!.answer(requests[3]!.shouldHold);
  // The question stays in view, so that its user sees it.
  expect(await run).toBe(false);
  expect(answers.state.chosen.size).toBe(0);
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

it("takes no answer back to which the user returns from a lost one", async () => {
  const { answers, requests } = start();
  for (const [choice, end] of [
    [first!, "answer"],
    [second!, "fail"],
    [first!, "fail"],
    [first!, "answer"],
  ] as const) {
    const run = answers.answer(7, choice);
    await expect.poll(() => requests.length).toBe(1);
    const request = requests.pop()!;
    request[end](request.shouldHold);
    expect(await run).toBe(end === "answer");
  }
  expect(answers.state).toMatchObject({ chosen: new Map([[7, first]]), failed: new Map() });
});

it("takes no answer after the end, but sends those once more that were lost", async () => {
  const { answers, requests } = start();
  void answers.answer(7, first!);
  answers.end();
  expect(await answers.answer(8, first!)).toBe(false);
  const settled = answers.settle();
  await expect.poll(() => requests.length).toBe(1);
  requests[0]!.fail();
  await expect.poll(() => requests.length).toBe(2);
  requests[1]!.answer(true);
  await settled;
  expect(answers.state).toMatchObject({ chosen: new Map([[7, first]]), failed: new Map() });
});
