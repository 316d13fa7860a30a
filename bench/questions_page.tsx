/*
 * Answers the app's requests with made-up questions and times two things: opening an exam, and
 * going from a tapped choice to the next question. The number of a course or competition is also
 * its count of questions, so a measurement chooses the size by the id it opens. `answerRequests`
 * is set up before the app starts, so that requests find their answers ready.
 */
import { CompetitionRepository } from "../src/features/competitions/competition_repository";
import { answerRequests, leaveScreens, openScreen, startApp, timeScreen } from "./app_screens";
import { compare, compareTimes, nextPicture, pause } from "./compare";

const answerTime = 300;
const slideTime = 400;

const writeQuestions = (count: number) =>
  Array.from({ length: count }, (_, place) => ({
    id: place + 1,
    weight: place + 1,
    text: `سوال ${place + 1}: ${"متن ".repeat(20)}`,
    score: 1,
    choices: [1, 2, 3, 4].map((weight) => ({ id: place * 10 + weight, weight, text: `گزینه ${weight}` })),
  }));

/** By the number of the course or the competition, which is that of its questions. What it takes to write them is the service's time. */
const exams = new Map(
  [5, 60, 100].map((count) => {
    const times = { startedAt: new Date().toISOString(), duration: "5:00", endTime: "5:00" };
    return [`${count}`, JSON.stringify({ data: { ...times, questions: writeQuestions(count) } })];
  }),
);
const questionsBench = {
  /** To its first question. */
  measureExam(): Promise<number> {
    const open = (courseId: number) => () =>
      timeScreen("ExamRunnerScreen", { courseId, examId: 1 }, "article");
    return compareTimes(open(100), open(5));
  },

  /** From a tap on a choice until the next question stands still. */
  async measureAnswer(): Promise<number> {
    // Opened once for all taps: each tap moves on by one question, so the 60 have to outlast the
    // taps that `compare` makes.
    await openScreen("CompetitionQuestionsScreen", 60, "article");
    const tap = async () => {
      const track = document.querySelector("article")!.closest("[aria-hidden]")!.parentElement!;
      // Listens before the click, so that the end of the slide cannot be missed.
      const settled = new Promise((resolve) => track.addEventListener("scrollend", resolve, { once: true }));
      // Picks the question in view by its `aria-hidden=false`; the first article in the document
      // may be another one.
      document.querySelector<HTMLElement>("[aria-hidden=false] article button")!.click();
      await settled;
      await nextPicture();
    };
    const repository = new CompetitionRepository();
    // What a tap has to wait for in any case: the answer, held back by 300, and 400 for the slide.
    const bare = async () => {
      await repository.sendAnswer(1, 1);
      await pause(slideTime);
    };
    const ratio = await compare(tap, bare);
    await leaveScreens();
    return ratio;
  },
};

declare global {
  interface Window {
    questionsBench: typeof questionsBench;
  }
}

answerRequests(async ({ pathname, searchParams }) => {
  if (pathname.includes("addAnswer")) {
    await pause(answerTime);
    return '{"data":{"id":1}}';
  }
  // Only "5", "60" and "100" are known; any other number, or none, gives undefined.
  return exams.get(searchParams.get("course_id") ?? searchParams.get("competition_id") ?? "");
});
await startApp();
window.questionsBench = questionsBench;
