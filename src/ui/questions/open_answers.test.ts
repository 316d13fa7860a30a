import { afterEach, beforeEach, expect, it, vi } from "vitest";
import { startTestSession } from "../../../service/start_test_session";
import type { SendAnswer } from "./answers_holder";
import { closeAnswers, countWaiting, openAnswers, sendLeftAnswers } from "./open_answers";

const [first, second] = [1, 2].map((id) => ({ id, number: id, text: `${id}` })) as [Choice, Choice];
type Choice = { id: number; number: number; text: string };
const questions = [7, 8].map((id) => ({ id, number: id, text: "", choices: [first, second] }));
const begun = { questions, chosen: new Map([[8, first]]), secondsLeft: 60 };

let isOffline = true;
const send = vi.fn<SendAnswer>(async (_question, _choice, shouldHold) => {
  if (isOffline) throw new TypeError("Failed to fetch");
  return shouldHold;
});
const open = () => openAnswers("exam", begun, send);

beforeEach(() => {
  isOffline = true;
  send.mockClear();
});
afterEach(() => vi.useRealTimers());

it("has a lost answer again when the user comes back to the page, and sends it", async () => {
  await startTestSession();
  await open().answer(7, second);
  isOffline = false;
  const answers = open();
  await expect.poll(() => answers.state.chosen.get(7)).toBe(second);
  expect(answers.state.chosen.get(8)).toBe(first);
  expect(answers.isWaiting).toBe(false);
});

it.each([
  ["while there is time", 50, false, [7], 1],
  ["not when the time has run out", 70, false, [], 1],
  ["not when it has ended", 10, true, [], 0],
])(
  "sends a lost answer after the phone has ended the app: %s",
  async (_, seconds, hasEnded, sent, waiting) => {
    vi.useFakeTimers({ toFake: ["Date"] });
    const { settings } = await startTestSession();
    await open().answer(7, second);
    if (hasEnded) closeAnswers("exam");
    await new Promise((stored) => setTimeout(stored));
    vi.setSystemTime(Date.now() + seconds * 1000);
    isOffline = false;
    const stored = Object.fromEntries(settings);
    for (const goOn of [() => sendLeftAnswers("exam", send), open]) {
      await startTestSession(stored);
      expect(countWaiting("exam")).toBe(waiting);
      send.mockClear();
      goOn();
      expect(send.mock.calls.map(([question]) => question)).toEqual(sent);
    }
  },
);
