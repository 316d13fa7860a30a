import type { Context } from "hono";
import type { Account } from "../accounts";
import { Refusal } from "../refusal";
import { type Sin, sins } from "../samples/sins";
import type { StandIn } from "../stand_in";
import { writeMoment } from "../write_moment";

const dayTime = 86_400_000;
const tehranOffset = 3.5 * 3_600_000;
const dayCount = 40;

/** Days are numbers: how many there have been since 1970, where the service stands. */
const today = () => Math.floor((Date.now() + tehranOffset) / dayTime);
const writeDay = (day: number) => ({
  ...writeMoment(day * dayTime + dayTime / 2 - tehranOffset),
  jalali_time: "00:00:00",
});
const writeIsoDay = (day: number) => new Date(day * dayTime).toISOString().slice(0, 10);

interface Programme {
  readonly id: number;
  /** The user who made it for himself; nobody for a public one. */
  readonly owner?: Account;
  readonly sin: Sin;
  readonly start: number;
}

interface Participation {
  readonly id: number;
  readonly account: Account;
  readonly programme: Programme;
  /** By day. */
  readonly scores: Map<number, number>;
  isHidden: boolean;
}

const endOf = ({ start }: Programme) => start + dayCount - 1;
const sum = (scores: Participation["scores"]) => [...scores.values()].reduce((all, one) => all + one, 0);
const average = (scores: Participation["scores"]) => (scores.size > 0 ? sum(scores) / scores.size : 0);

/** The points for taking part and those of the scores, each up to 100. */
const rate = (scores: Participation["scores"]) => ({
  AttemptRate: Math.round((100 * scores.size) / dayCount),
  scoreRate: Math.round(sum(scores) / dayCount),
});

export function addAbstinenceRoutes(service: StandIn): void {
  const programmes: Programme[] = [];
  const participations: Participation[] = [];
  const ownSins: { readonly owner: Account; readonly sin: Sin }[] = [];
  const knownAccounts = new Set<Account>();
  let lastId = 0;

  const addProgramme = (sin: Sin, start: number, owner?: Account): Programme => {
    lastId += 1;
    const programme = { id: lastId, owner, sin, start };
    programmes.push(programme);
    return programme;
  };
  const join = (account: Account, programme: Programme): Participation => {
    const known = participations.find((one) => one.account === account && one.programme === programme);
    if (known) return known;
    lastId += 1;
    const scores = new Map<number, number>();
    const participation = { id: lastId, account, programme, scores, isHidden: false };
    participations.push(participation);
    return participation;
  };

  const findSin = (word: string) => sins.find(({ name }) => name.includes(word))!;
  for (const [word, start] of [
    ["غیبت", -11],
    ["دروغ", 1],
    ["خشم", 1 - dayCount],
  ] as const) {
    addProgramme(findSin(word), today() + start);
  }

  /** The signed-in user, who has two programmes behind him from the start. */
  const requireAccount = (context: Context): Account => {
    const account = service.requireAccount(context);
    if (knownAccounts.has(account)) return account;
    knownAccounts.add(account);
    for (const [word, daysAgo, step] of [
      ["اسراف", 60, 2],
      ["بدقولی", 130, 3],
    ] as const) {
      const programme = addProgramme(findSin(word), today() - daysAgo, account);
      const { scores } = join(account, programme);
      for (let day = 0; day < dayCount; day += step) scores.set(programme.start + day, 50 + ((day * 7) % 51));
    }
    return account;
  };
  const findParticipation = (account: Account, id: unknown): Participation => {
    const found = participations.find((one) => one.account === account && one.id === Number(id));
    if (!found) throw new Refusal(404, "این چله پیدا نشد.");
    return found;
  };
  const findProgramme = (account: Account, id: unknown): Programme => {
    const found = programmes.find((one) => one.id === Number(id));
    if (!found || (found.owner && found.owner !== account)) throw new Refusal(404, "این چله پیدا نشد.");
    return found;
  };

  const writeCategory = ({ id, name, narration }: Sin) => ({
    id,
    name,
    description: null,
    guiltDescription: narration ?? null,
  });
  const writeProgramme = (programme: Programme, account?: Account) => ({
    id: programme.id,
    type: programme.owner ? 1 : 2,
    participate: participations.some((one) => one.account === account && one.programme === programme),
    startObj: writeDay(programme.start),
    category: writeCategory(programme.sin),
  });
  const listProgrammes = (account: Account, owner?: Account) =>
    programmes
      .filter((programme) => programme.owner === owner && endOf(programme) >= today())
      .map((programme) => writeProgramme(programme, account));

  service.get("leaveSin/leaveSinApi/getPublicLeaveSins", (context) =>
    listProgrammes(requireAccount(context)),
  );
  service.get("leaveSin/leaveSinApi/getPrivateLeaveSins", (context) => {
    const account = requireAccount(context);
    return listProgrammes(account, account);
  });
  service.get("leaveSin/leaveSinApi/getLeaveSins", (context) => {
    const query = context.req.query("queryString");
    if (query !== undefined) return search(context, query);
    const account = requireAccount(context);
    return participations
      .filter((one) => one.account === account && !one.isHidden && endOf(one.programme) < today())
      .map(({ id, scores, programme }) => ({
        id,
        score: scores.size > 0 ? rate(scores).AttemptRate + rate(scores).scoreRate : null,
        category: writeCategory(programme.sin),
        startObj: writeDay(programme.start),
        endDateObj: writeDay(endOf(programme)),
      }));
  });
  /** Anybody may search; whoever is signed in also finds his own. */
  const search = (context: Context, query: string) => {
    const account = context.req.header("authorization") ? requireAccount(context) : undefined;
    const types = context.req.queries("type") ?? ["private", "public"];
    const count = Number(context.req.query("count") ?? 30);
    const start = (Math.max(Number(context.req.query("page") ?? 1), 1) - 1) * count;
    return programmes
      .filter(
        ({ owner, sin }) =>
          (!owner || owner === account) &&
          sin.name.includes(query.trim()) &&
          types.includes(owner ? "private" : "public"),
      )
      .slice(start, start + count)
      .map((programme) => writeProgramme(programme, account));
  };
  service.get("leaveSin/leaveSinApi/getParticipatedLeaveSin", (context) => {
    const account = requireAccount(context);
    const programme = findProgramme(account, context.req.query("id"));
    const { sin } = programme;
    const own = participations.find((one) => one.account === account && one.programme === programme);
    return {
      ...writeProgramme(programme, account),
      endDateObj: writeDay(endOf(programme)),
      userLeaveSin: own && {
        id: own.id,
        score: [...own.scores.values()].at(-1) ?? null,
        average: average(own.scores),
      },
      categoryTag: sin.tag ? [{ id: sin.id, tag: sin.tag }] : [],
    };
  });

  const sinsOf = (account: Account) => [
    ...sins,
    ...ownSins.filter(({ owner }) => owner === account).map(({ sin }) => sin),
  ];
  service.get("category/categoryApi/getLeaveSinCategories", (context) =>
    sinsOf(requireAccount(context)).map(({ id, name }) => ({ id, name })),
  );
  service.post("category/categoryApi/addCategory", async (context) => {
    const owner = requireAccount(context);
    const name = String((await context.req.json()).name ?? "").trim();
    if (!name) throw new Refusal(422, "عنوان گناه را بنویسید.");
    const sin = { id: sins.length + ownSins.length + 1, name };
    ownSins.push({ owner, sin });
    return sin;
  });
  service.post("leaveSin/leaveSinApi/addLeaveSin", async (context) => {
    const account = requireAccount(context);
    const { category_id, startDate } = await context.req.json();
    const sin = sinsOf(account).find(({ id }) => id === category_id);
    const start = Date.parse(`${String(startDate).slice(0, 10)}T00:00:00Z`) / dayTime;
    if (!sin || !Number.isInteger(start)) throw new Refusal(422, "گناه و روز شروع را انتخاب کنید.");
    const programme = addProgramme(sin, start, account);
    join(account, programme);
    return writeProgramme(programme, account);
  });

  service.post("leaveSin/userLeaveSinApi/addUserLeaveSin", async (context) => {
    const account = requireAccount(context);
    join(account, findProgramme(account, (await context.req.json()).leaveSin_id));
  });
  service.delete("leaveSin/userLeaveSinApi/deleteUserLeaveSin", async (context) => {
    const account = requireAccount(context);
    const left = findParticipation(account, (await context.req.json()).id);
    participations.splice(participations.indexOf(left), 1);
    if (left.programme.owner) programmes.splice(programmes.indexOf(left.programme), 1);
  });
  service.put("leaveSin/userLeaveSinApi/disableUserLeaveSins", async (context) => {
    const account = requireAccount(context);
    const { ids } = await context.req.json<{ ids: readonly unknown[] }>();
    for (const participation of ids.map((id) => findParticipation(account, id)))
      participation.isHidden = true;
  });

  service.post("leaveSin/userLeaveSinScoreApi/addUserLeaveSinScore", async (context) => {
    const account = requireAccount(context);
    const { userLeaveSin_id, score } = await context.req.json();
    const { programme, scores } = findParticipation(account, userLeaveSin_id);
    const isOpen = programme.start <= today() && today() <= endOf(programme);
    if (!isOpen || !Number.isInteger(score) || score < 0 || score > 100) {
      throw new Refusal(422, "این امتیاز ثبت نشد.");
    }
    scores.set(today(), score);
    return { average: average(scores) };
  });
  service.get("leaveSin/userLeaveSinScoreApi/getUserLeaveSinScores", (context) => {
    const { scores } = findParticipation(requireAccount(context), context.req.query("userLeaveSin_id"));
    return {
      userScore: rate(scores),
      dailyScores: [...scores].map(([day, score]) => ({ date: writeIsoDay(day), score })),
    };
  });
}
