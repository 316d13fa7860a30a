import { expect, it, vi } from "vitest";
import { startSignedInTestSession } from "../../../service/start_test_session";
import { JsonRecord } from "../../core/api/json_record";
import { CompetitionRepository } from "./competition_repository";
import { CompetitionList } from "./page/competition_list";
import { CompetitionPlay } from "./play/competition_play";
import { readCompetition } from "./records/competition";
import { readSolvedQuestions } from "./records/solved_question";

async function openPlay(id: number) {
  const play = new CompetitionPlay(id);
  await play.load();
  if (play.state.status !== "success") throw new Error("No questions came");
  return { play, ...play.state.data };
}

async function readList() {
  const list = new CompetitionList();
  await list.load();
  if (list.state.status !== "success") throw new Error("No competitions came");
  return { list, ...list.state.data };
}

it("plays a competition: answers hold, can be taken back, and count in the report", async () => {
  await startSignedInTestSession();
  const { play, answers, questions, secondsLeft } = await openPlay(1);
  expect(secondsLeft).toBeGreaterThan(19 * 60);
  const [first, second] = questions;
  await answers.answer(first!.id, first!.choices[0]!);
  await answers.answer(second!.id, second!.choices[1]!);
  await answers.answer(second!.id, second!.choices[1]!);
  expect([...answers.state.chosen.keys()]).toEqual([first!.id]);
  expect((await openPlay(1)).chosen.get(first!.id)).toEqual(first!.choices[0]);

  // The end waits for the answer that is still under way.
  void answers.answer(second!.id, second!.choices[2]!);
  await play.finish();
  const repository = new CompetitionRepository();
  const { rightAnswers, wrongAnswers } = await repository.readReport(1);
  expect(rightAnswers! + wrongAnswers!).toBe(2);
  const sheet = await repository.readAnswerSheet(1);
  expect(sheet.map(({ userAnswer }) => userAnswer?.number).slice(0, 3)).toEqual([1, 3, undefined]);
});

it("ends a competition to which the service answers nothing", async () => {
  await startSignedInTestSession({}, ({ url }) => (url.includes("finish") ? new Response() : undefined));
  const { play } = await openPlay(1);
  await play.finish();
});

it("ends a competition whose time ran out while the user was away", async () => {
  await startSignedInTestSession();
  await openPlay(1);
  vi.useFakeTimers({ toFake: ["Date"], now: Date.now() + 21 * 60_000 });
  const onTimeUp = vi.fn();
  const play = new CompetitionPlay(1, onTimeUp);
  await play.load();
  expect(onTimeUp).toHaveBeenCalledOnce();
  expect(play.lostAnswers).toBeUndefined();
  await play.finish();
  expect(await new CompetitionRepository().readReport(1)).toMatchObject({ questionCount: 8 });
  vi.useRealTimers();
});

it("holds the answers whose first try arrived without an answer, at a tap or at the end", async () => {
  let losesWords = true;
  const { service } = await startSignedInTestSession({}, (request) => {
    if (!losesWords || !request.url.includes("addAnswer")) return undefined;
    return Promise.resolve(service.fetch(request)).then(() =>
      Promise.reject(new TypeError("Failed to fetch")),
    );
  });
  const { play, answers, questions } = await openPlay(1);
  const [{ id, choices }, second] = questions as [(typeof questions)[0], (typeof questions)[0]];
  expect(await answers.answer(id, choices[0]!)).toBe(false);
  await answers.answer(second.id, second.choices[0]!);
  losesWords = false;
  expect(await answers.answer(id, choices[0]!)).toBe(true);
  expect((await openPlay(1)).chosen.get(id)).toEqual(choices[0]);
  expect(play.lostAnswers).toBe(1);
  await play.finish();
  expect(answers.state.chosen.get(second.id)).toBe(second.choices[0]);
});

it("sorts the past from the open ones", async () => {
  await startSignedInTestSession();
  const { list, open, past } = await readList();
  expect(open.map(({ id, canJoin, isDoing }) => [id, canJoin, isDoing])).toEqual([
    [1, true, false],
    [2, false, true],
    [3, false, false],
  ]);
  expect(past.map(({ id }) => id)).toEqual([4, 5]);
  await list.removePast([4]);
  expect(list.state).toMatchObject({ data: { open, past: [{ id: 5 }] } });
  expect((await readList()).past.map(({ id }) => id)).toEqual([5]);
});

it("reads a competition whatever the service says against its dates and its end", () => {
  const future = { jalali_date: "1499-01-01", jalali_time: "10:00:00" };
  const flags = { isHistory: true, isDone: true, isDoing: false, canJoin: true };
  const json = new JsonRecord({ id: 1, ...flags, startDateObj: future, duration: "1:30:59" });
  expect(readCompetition(json)).toMatchObject({
    title: "ترجمه نشده است",
    isDone: false,
    canJoin: false,
    minutes: 90,
  });
});

it("orders questions and choices, numbers them by their places, and takes the last right one", () => {
  const choices = [7, 0, 5].map((weight) => ({ id: weight, weight, text: "", isRight: weight !== 5 }));
  const data = [{ id: 3 }, { id: 2, weight: 2 }, { id: 1, weight: 0, choices, userAnswer: { id: 5 } }];
  const questions = readSolvedQuestions(new JsonRecord({ data }));
  expect(questions.map(({ id, number }) => [id, number])).toEqual([
    [1, 1],
    [2, 2],
    [3, 3],
  ]);
  const [{ choices: inOrder, rightChoice, userAnswer }] = questions as [(typeof questions)[0]];
  expect(inOrder.map(({ id, number }) => [id, number])).toEqual([
    [0, 1],
    [5, 2],
    [7, 3],
  ]);
  expect([rightChoice, userAnswer]).toMatchObject([
    { number: 1, isRight: true },
    { number: 2, isRight: false },
  ]);
});
