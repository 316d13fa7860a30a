import { createRoot } from "react-dom/client";
import { browserHistory } from "../src/core/navigation/browser_history";
import { appNavigator } from "../src/core/navigation/navigation";
import { Navigator } from "../src/core/navigation/navigator";
import { serviceRegistry } from "../src/core/registry/service_registry";
import { CompetitionRepository } from "../src/features/competitions/competition_repository";
import { CompetitionQuestionsScreen } from "../src/features/competitions/play/competition_questions_screen";
import { ExamRunnerScreen } from "../src/features/courses/exams/exam_runner_screen";
import { registerCoreServices } from "../src/start/register_core_services";
import { NavigatorView } from "../src/ui/screen/navigator_view";
import "../src/ui/theme/global.css";
import { ThemeController } from "../src/ui/theme/theme_controller";
import { compare, nextPicture } from "./compare";

const answerTime = 300;
const slideTime = 400;
const pause = (time: number) => new Promise((resolve) => setTimeout(resolve, time));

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
const fetchFile = window.fetch;
window.fetch = async (input, init) => {
  const { pathname, searchParams } = new URL(input instanceof Request ? input.url : input, location.href);
  if (pathname.includes("addAnswer")) {
    await pause(answerTime);
    return Response.json({ data: { id: 1 } });
  }
  const exam = exams.get(searchParams.get("course_id") ?? searchParams.get("competition_id") ?? "");
  return exam
    ? new Response(exam, { headers: { "content-type": "application/json" } })
    : fetchFile(input, init);
};

serviceRegistry.registerInstanceIfAbsent(ThemeController, new ThemeController());
serviceRegistry.registerInstanceIfAbsent(Navigator, new Navigator(browserHistory));
await registerCoreServices();
const screens: Readonly<Record<string, unknown>> = { ExamRunnerScreen, CompetitionQuestionsScreen };
appNavigator().open("screen", "start", undefined);
createRoot(document.getElementById("root")!).render(
  <NavigatorView resolveScreen={(name) => (screens[name] ?? (() => null)) as () => null} />,
);

async function leave(): Promise<void> {
  appNavigator().returnToFirstScreen();
  while (document.querySelector("article")) await nextPicture();
}

const questionsBench = {
  /** To its first question. */
  async measureExam(): Promise<number> {
    const open = (count: number) => async () => {
      appNavigator().openScreenNamed("ExamRunnerScreen", { courseId: count, examId: 1 });
      while (!document.querySelector("article")) await nextPicture();
    };
    const openLong = open(100);
    const openShort = open(5);
    const ratios: number[] = [];
    for (let round = 0; round < 26; round += 1) {
      const times: number[] = [];
      for (const run of [openLong, openShort]) {
        const start = performance.now();
        await run();
        times.push(performance.now() - start);
        await leave();
        await pause(50);
      }
      // The first ones also load fonts and warm up the engine.
      if (round >= 5) ratios.push(times[0]! / times[1]!);
    }
    return ratios.sort((a, b) => a - b)[ratios.length >> 1]!;
  },

  /** From a tap on a choice until the next question stands still. */
  async measureAnswer(): Promise<number> {
    appNavigator().openScreenNamed("CompetitionQuestionsScreen", 60);
    while (!document.querySelector("article")) await nextPicture();
    const tap = async () => {
      const track = document.querySelector("article")!.closest("[aria-hidden]")!.parentElement!;
      const settled = new Promise((resolve) => track.addEventListener("scrollend", resolve, { once: true }));
      document.querySelector<HTMLElement>("[aria-hidden=false] article button")!.click();
      await settled;
      await nextPicture();
    };
    const repository = new CompetitionRepository();
    const bare = async () => {
      await repository.sendAnswer(1, 1);
      await pause(slideTime);
    };
    await tap();
    const ratio = await compare(tap, bare);
    await leave();
    return ratio;
  },
};

declare global {
  interface Window {
    questionsBench: typeof questionsBench;
  }
}

window.questionsBench = questionsBench;
