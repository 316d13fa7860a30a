import { expect, it, vi } from "vitest";
import { passScore } from "../../../../service/samples/courses";
import { sampleExams } from "../../../../service/samples/exams";
import { startSignedInTestSession } from "../../../../service/start_test_session";
import { JsonRecord } from "../../../core/api/json_record";
import type { Question } from "../../../ui/questions/question";
import { CourseRepository } from "../course_repository";
import { type Exam, readExamResult, readStartedExam } from "./exam";
import { ExamRun } from "./exam_run";

const calendars = 1;
const firstLesson: Exam = { courseId: calendars, sessionId: 100, examId: 100 };
const finalExam: Exam = { courseId: calendars, examId: calendars };

async function open(exam: Exam) {
  const onRefused = vi.fn();
  const run = new ExamRun(exam, onRefused);
  await run.load();
  if (run.state.status !== "success") throw new Error("No questions came");
  return { run, onRefused, ...run.state.data };
}

const rightChoice = ({ examId }: Exam, { number, choices }: Question) => {
  const { questions } = sampleExams.find(({ id }) => id === examId)!;
  return choices[questions[number - 1]!.right]!;
};

it("takes an exam: it goes on where it was left, and the result counts what was answered", async () => {
  await startSignedInTestSession();
  await new CourseRepository().addInvoice(calendars);
  const { questions, answers, secondsLeft } = await open(firstLesson);
  expect(secondsLeft).toBeGreaterThan(9 * 60);
  const [first, second, third] = questions;
  await answers.answer(first!.id, rightChoice(firstLesson, first!));

  const later = await open(firstLesson);
  expect([...later.chosen.keys()]).toEqual([first!.id]);
  await later.answers.answer(second!.id, rightChoice(firstLesson, second!));
  // The end waits for the answer that is still under way.
  void later.answers.answer(third!.id, rightChoice(firstLesson, third!));
  expect(await later.run.finish()).toMatchObject({ rightAnswers: 3, wrongAnswers: 0, isPassed: true });
  // Whoever didn't get the result asks once more.
  expect(await later.run.finish()).toMatchObject({ rightAnswers: 3 });
});

it("hands in at the end what was answered without a connection", async () => {
  let isOffline = false;
  await startSignedInTestSession({}, () =>
    isOffline ? Promise.reject(new TypeError("Failed to fetch")) : undefined,
  );
  await new CourseRepository().addInvoice(calendars);
  const { run, questions, answers } = await open(finalExam);
  isOffline = true;
  for (const question of questions) {
    expect(await answers.answer(question.id, rightChoice(finalExam, question))).toBe(false);
  }
  await expect(run.finish()).rejects.toThrow();
  isOffline = false;
  expect(await run.finish()).toMatchObject({ rightAnswers: questions.length, consequence: "ended" });
});

it("tells why the service refuses an exam", async () => {
  const refusals: [number, string?][] = [[5901, "closed"], [5993, "timeUp"], [5896, "removed"], [1000]];
  for (const [id, reason] of refusals) {
    await startSignedInTestSession({}, ({ url }) =>
      url.includes("takingFinalExam") ? Response.json({ message: "", id }, { status: 400 }) : undefined,
    );
    const onRefused = vi.fn();
    const run = new ExamRun(finalExam, onRefused);
    await run.load();
    expect(run.state.status).toBe("error");
    expect(onRefused.mock.calls).toEqual(reason ? [[reason]] : []);
  }
});

it.each([
  ["0:45", 0, 45 * 60],
  ["0:45", 10, 35 * 60],
  // By a clock that is an hour slow.
  ["0:45", -60, 45 * 60],
  ["1:30:00", 100, 0],
  ["90", 1, 30],
])("leaves of an exam of %s, begun %d minutes ago, %d seconds", (duration, minutes, left) => {
  const now = new Date(2026, 5, 1, 12);
  const startedAt = new Date(now.getTime() - minutes * 60_000).toISOString();
  const data = new JsonRecord({ startedAt, duration, questions: [] });
  expect(readStartedExam(data, now)?.secondsLeft).toBe(left);
});

it("passes with the score that it takes, and reads what comes of it", () => {
  const read = (finalScore: number, id?: number) => {
    const data = { rightAnswers: 4, wrongAnswers: 3, finalScore, examPassScore: passScore };
    return readExamResult(new JsonRecord(data), id);
  };
  expect(read(passScore, 5906)).toMatchObject({ isPassed: true, consequence: "ended" });
  expect(read(passScore - 1, 5908)).toMatchObject({ isPassed: false, consequence: "removed" });
  expect(read(passScore)?.consequence).toBeUndefined();
});
