import type { Context } from "hono";
import { Refusal } from "../refusal";
import { type SampleCompetition, sampleCompetitions } from "../samples/competitions";
import type { StandIn } from "../stand_in";
import { writeMoment } from "../write_moment";
import { findChoice, type SentAnswer, timeIsUp, writeDuration, writeQuestions } from "../write_questions";

/** A user's part in a competition. */
interface Part {
  /** By the places of the questions, the places of the choices. */
  readonly answers: Map<number, number>;
  /** When the clock began to run. */
  begun?: number;
  isFinished: boolean;
  isHidden: boolean;
}

const nobodysPart: Part = { answers: new Map(), isFinished: false, isHidden: false };

const day = 86_400_000;
const pointsPerQuestion = 5;

/** Competitions with their questions. What a user answers counts for him alone. */
export function addCompetitionRoutes(service: StandIn): void {
  const parts = new Map<string, Part>();
  const partOf = (user: string, competition: SampleCompetition): Part => {
    const key = `${user} ${competition.id}`;
    const known = parts.get(key) ?? beginPart(competition);
    parts.set(key, known);
    return known;
  };
  /** What the request is about, and the user's part in it. */
  const findPart = (context: Context, id = Number(context.req.query("competition_id"))) => {
    const { key } = service.requireAccount(context);
    const competition = sampleCompetitions.find((one) => one.id === id);
    if (!competition) throw new Refusal(404, "این مسابقه پیدا نشد.");
    return { competition, part: partOf(key, competition) };
  };
  const findFinished = (context: Context) => {
    const found = findPart(context);
    if (!found.part.isFinished) throw new Refusal(403, "این مسابقه هنوز به پایان نرسیده است.");
    return found;
  };

  service.get("competition/competitionApi/getCompetitions", (context) => {
    // The search finds competitions for those too who have no account.
    const user = context.req.header("authorization") ? service.requireAccount(context).key : "";
    const wanted = context.req.query("queryString")?.trim() ?? "";
    return sampleCompetitions
      .map((competition) => ({ competition, part: user ? partOf(user, competition) : nobodysPart }))
      .filter(({ competition, part }) => competition.title.includes(wanted) && !part.isHidden)
      .filter(({ competition, part }) => competition.ends > 0 || part.isFinished)
      .map(({ competition, part: { isFinished, begun, answers } }) => {
        const { id, title, description, minutes, starts, ends, questions } = competition;
        const isDoing = !isFinished && (begun !== undefined || answers.size > 0);
        return {
          id,
          title,
          description,
          duration: writeDuration(minutes * 60),
          startDateObj: writeMoment(thisMorning() + starts * day),
          endDateObj: writeMoment(thisMorning() + ends * day),
          questionNumbers: questions.length,
          sharePoint: 10,
          inviteLink: isFinished
            ? null
            : `${new URL(context.req.url).origin}/application/competition/${id}/1`,
          participate: isDoing || isFinished,
          isHistory: isFinished,
          isDone: isFinished,
          isDoing,
          canJoin: !isDoing && !isFinished && starts <= 0,
        };
      });
  });
  service.put("competition/userCompetitionApi/disableUserCompetition", async (context) => {
    const { competition_id: ids } = await context.req.json<{ competition_id: number[] }>();
    for (const id of ids) findPart(context, id).part.isHidden = true;
  });
  service.get("competition/userCompetitionApi/finishUserCompetition", (context) => {
    findPart(context).part.isFinished = true;
  });
  service.get("competition/userCompetitionApi/getCompetitionReport", (context) => {
    const { competition, part } = findFinished(context);
    const { id, questions } = competition;
    const right = [...part.answers].filter(([place, choice]) => questions[place]!.right === choice).length;
    return {
      id,
      score: right * pointsPerQuestion,
      rightAnswers: right,
      wrongAnswers: part.answers.size - right,
      questionNumbers: questions.length,
      nationalRank: 1 + (questions.length - right) * 120,
      participants: 1500,
      createAtObj: writeMoment(part.begun ?? thisMorning() + competition.starts * day),
    };
  });

  service.get("question/questionApi/getQuestions", (context) => {
    const { competition, part } = findPart(context);
    if (part.isFinished || competition.starts > 0) throw new Refusal(400, "این مسابقه باز نیست.");
    part.begun ??= Date.now();
    const left = secondsLeft(competition, part);
    if (left <= 0) throw new Refusal(400, "زمان مسابقه به پایان رسیده است.", timeIsUp);
    return {
      endTime: writeDuration(left),
      questions: writeQuestions(competition, part.answers, pointsPerQuestion),
    };
  });
  service.get("question/questionApi/getCompetitionAnswers", (context) => {
    const { competition, part } = findFinished(context);
    return writeQuestions(competition, part.answers, pointsPerQuestion, true);
  });
  service.post("question/userAnswerApi/addAnswer", async (context) => {
    const sent = await context.req.json<SentAnswer>();
    const { competition, part } = findPart(context, Math.floor(sent.question_id / 100));
    const { place, choice } = findChoice(competition, sent);
    // A few seconds for answers that were on their way when the time ran out.
    if (part.isFinished || secondsLeft(competition, part) < -10) {
      throw new Refusal(400, "زمان پاسخ‌گویی به پایان رسیده است.");
    }
    if (part.answers.get(place) === choice) {
      part.answers.delete(place);
      return {};
    }
    part.answers.set(place, choice);
    return sent;
  });
}

/** Of what a user has played before he comes, every third answer is wrong, and the last question is open. */
function beginPart({ questions, played }: SampleCompetition): Part {
  const count = played === "whole" ? questions.length - 1 : played === "half" ? questions.length / 2 : 0;
  const answers = questions
    .slice(0, count)
    .map(({ right }, place): [number, number] => [place, place % 3 === 2 ? (right + 1) % 4 : right]);
  return { answers: new Map(answers), isFinished: played === "whole", isHidden: false };
}

const secondsLeft = ({ minutes }: SampleCompetition, { begun = Date.now() }: Part) =>
  Math.ceil(minutes * 60 - (Date.now() - begun) / 1000);

/** Ten o'clock in Iran. */
const thisMorning = () => new Date().setUTCHours(6, 30, 0, 0);
