import type { Context } from "hono";
import type { Enrolment } from "../enrolments";
import { Refusal } from "../refusal";
import { passScore } from "../samples/courses";
import { type SampleExam, sampleExams } from "../samples/exams";
import type { StandIn } from "../stand_in";
import { findChoice, type SentAnswer, timeIsUp, writeDuration, writeQuestions } from "../write_questions";

const failedTooOften = 5896;
const courseEnded = 5906;
const removed = 5908;

const fullScore = 20;
const attemptsAllowed = 3;
const minute = 60_000;

/** A user's part in an exam. */
interface Part {
  /** By the places of the questions, the places of the choices. */
  answers: Map<number, number>;
  /** When the clock began to run; nothing before the first attempt and after its end. */
  begun?: number;
  failures: number;
  /** The last answer to who ended it: whoever didn't get it asks again. */
  result?: object;
}

/** The exams of the courses. They go on where the user left them, until their time is up. */
export function addExamRoutes(service: StandIn): void {
  const parts = new WeakMap<Enrolment, Map<SampleExam, Part>>();

  /** The exam with this id, and what the user has done in it. */
  const findPart = (context: Context, id: unknown) => {
    const enrolment = service.enrolments.find(service.requireAccount(context));
    const exam = sampleExams.find((one) => one.id === Number(id));
    if (!exam || enrolment?.course !== exam.course) throw new Refusal(404, "این آزمون پیدا نشد.");
    const known = parts.get(enrolment) ?? new Map<SampleExam, Part>();
    parts.set(enrolment, known);
    const part = known.get(exam) ?? beginPart(exam);
    known.set(exam, part);
    return { enrolment, exam, part };
  };
  /** Whoever fails the final exam too often has to leave the course. */
  const countFailure = ({ enrolment, exam, part }: ReturnType<typeof findPart>): boolean => {
    part.failures += 1;
    const isRemoved = exam.session === undefined && part.failures >= attemptsAllowed;
    if (isRemoved) enrolment.end = "removed";
    return isRemoved;
  };

  const start = (context: Context, id: unknown) => {
    const found = findPart(context, id);
    const { enrolment, exam, part } = found;
    if (enrolment.end === "removed") throw new Refusal(400, "از این دوره حذف شده‌اید.", failedTooOften);
    service.enrolments.require(service.requireAccount(context));
    if (part.begun !== undefined && timeLeft(exam, part) <= 0) {
      part.begun = undefined;
      if (countFailure(found)) throw new Refusal(400, "از این دوره حذف شده‌اید.", failedTooOften);
      throw new Refusal(400, "زمان این آزمون به پایان رسیده است.", timeIsUp);
    }
    if (part.begun === undefined) Object.assign(part, { begun: Date.now(), answers: new Map() });
    return {
      startedAt: new Date(part.begun!).toISOString(),
      duration: writeDuration(exam.minutes * 60),
      questions: writeQuestions(exam, part.answers, fullScore / exam.questions.length),
    };
  };
  const finish = (context: Context, id: unknown) => {
    const found = findPart(context, id);
    const { enrolment, exam, part } = found;
    if (part.begun !== undefined) {
      const { answers } = part;
      const right = exam.questions.filter((question, place) => answers.get(place) === question.right).length;
      const score = (right * fullScore) / exam.questions.length;
      const isFinal = exam.session === undefined;
      let consequence: number | null = null;
      if (score < passScore) consequence = countFailure(found) ? removed : null;
      else if (exam.session !== undefined) enrolment.passed.add(exam.session);
      else [enrolment.end, consequence] = ["finished", courseEnded];
      part.begun = undefined;
      part.result = {
        id: isFinal ? consequence : null,
        data: {
          rightAnswers: right,
          wrongAnswers: answers.size - right,
          emptyQuestions: exam.questions.length - answers.size,
          finalScore: score,
          examPassScore: passScore,
        },
      };
    }
    if (!part.result) throw new Refusal(400, "این آزمون شروع نشده است.");
    return context.json(part.result);
  };

  service.get("course/courseApi/takingFinalExam", (context) =>
    start(context, context.req.query("course_id")),
  );
  service.get("course/courseApi/takingOfflineExam", (context) =>
    start(context, context.req.query("session_id")),
  );
  service.get("course/courseApi/finishOffilineExam", (context) =>
    finish(context, context.req.query("session_id")),
  );
  service.post("course/courseApi/finishFinalExam", async (context) =>
    finish(context, (await context.req.json<{ id: number }>()).id),
  );
  service.post("course/courseApi/addExamAnswer", async (context) => {
    const sent = await context.req.json<SentAnswer & { exam_id: number }>();
    const { exam, part } = findPart(context, sent.exam_id);
    const { place, choice } = findChoice(exam, sent);
    // A few seconds for answers that were on their way when the time ran out.
    if (timeLeft(exam, part) < -10_000) throw new Refusal(400, "زمان پاسخ‌گویی به پایان رسیده است.", timeIsUp);
    part.answers.set(place, choice);
  });
}

const beginPart = ({ past }: SampleExam): Part => ({
  answers: new Map(),
  begun: past === "left" ? Date.now() - 60 * minute : undefined,
  failures: past === "failed twice" ? 2 : 0,
});

/** In milliseconds. Nothing is left of an exam that hasn't begun. */
const timeLeft = ({ minutes }: SampleExam, { begun = 0 }: Part) => begun + minutes * minute - Date.now();
