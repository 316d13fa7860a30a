import { openAsBlob } from "node:fs";
import { fileURLToPath } from "node:url";
import type { Context } from "hono";
import { findPage, unlessEmpty } from "../find_page";
import { Refusal } from "../refusal";
import { doubtCategories, type SampleDoubt, sampleDoubts } from "../samples/doubts";
import type { StandIn } from "../stand_in";

/** Questions with their answers, and those that users ask. */
export function addDoubtRoutes(service: StandIn): void {
  /** By user, the newest first. */
  const asked = new Map<string, SampleDoubt[]>();
  let lastId = sampleDoubts.length;

  const write = (context: Context, { id, question, answer, voice, category }: SampleDoubt) => ({
    id,
    questionText: question,
    answerText: answer,
    answerVoice: voice && service.addressOf(context, `voices/${voice}`),
    answerVoice_128: null,
    status: 1,
    category,
  });
  const writeAll = (context: Context, doubts: readonly SampleDoubt[]) =>
    unlessEmpty(doubts.map((doubt) => write(context, doubt)));

  service.get("stand-in/voices/:file{\\d+\\.mp3}", async (context) => {
    const file = context.req.param("file");
    if (!sampleDoubts.some(({ voice }) => voice === file)) throw new Refusal(404, "پیدا نشد.");
    const path = fileURLToPath(new URL(`../samples/voices/${file}`, import.meta.url));
    return service.answerFile(context, await openAsBlob(path, { type: "audio/mpeg" }));
  });

  const writePage = (context: Context, doubts: readonly SampleDoubt[]) => {
    const { type } = context.req.query();
    const ofType = doubts.filter(({ voice }) => !type || (type === "2") === (voice !== null));
    return writeAll(
      context,
      findPage(context, ofType, ({ question }) => question),
    );
  };
  service.get("doubt/categoryApi/getCategories", () => doubtCategories);
  service.get("doubt/doubtApi/getDoubts", (context) => {
    const isChosen = context.req.query("isChosen") === "true";
    const doubts = sampleDoubts.toReversed().filter(({ id }) => !isChosen || id % 3 === 0);
    return writePage(context, doubts);
  });
  service.get("doubt/doubtApi/mostVisitedDoubts", (context) => writePage(context, sampleDoubts));
  service.get("doubt/doubtApi/getDoubt", (context) => {
    const id = Number(context.req.query("id"));
    const own = context.req.header("authorization") ? asked.get(service.requireAccount(context).key) : [];
    const found = [...sampleDoubts, ...(own ?? [])].find((doubt) => doubt.id === id);
    if (!found) throw new Refusal(404, "این پرسش پیدا نشد.");
    return write(context, found);
  });
  service.get("doubt/doubtApi/getUserDoubts", (context) =>
    writeAll(context, asked.get(service.requireAccount(context).key) ?? []),
  );
  service.post("doubt/doubtApi/addDoubt", async (context) => {
    const { key } = service.requireAccount(context);
    const { category_id, questionText } = await context.req.json<Record<string, unknown>>();
    const category = doubtCategories.find(({ id }) => id === category_id);
    if (!category || typeof questionText !== "string" || !questionText.trim()) {
      throw new Refusal(422, "پرسش یا دسته‌بندی آن خالی است.");
    }
    lastId += 1;
    const doubt = { id: lastId, question: questionText, answer: null, voice: null, category };
    asked.set(key, [doubt, ...(asked.get(key) ?? [])]);
  });

  service.get("doubt/doubtApi/getOfflineDoubts", (context) => {
    // Nothing has changed since the samples were written.
    const isNew = Date.parse(context.req.query("modifiedAt") ?? "") < Date.parse("2022-02-01");
    const doubts = isNew ? sampleDoubts.map((doubt) => write(context, doubt)) : [];
    return {
      createdCategories: isNew ? doubtCategories.map((category) => ({ ...category, status: 1 })) : [],
      updatedCategories: [],
      deletedCategories: [],
      createdDoubts: doubts.map(({ category, ...doubt }) => ({
        ...doubt,
        category_id: category.id,
        status: true,
        isAnswered: doubt.answerText !== null,
      })),
      updatedDoubts: [],
      deletedDoubts: [],
    };
  });

  /** The bookmarked ones come all at once. */
  service.get("doubt/doubtApi/getFavoriteDoubts", (context) => {
    if (Number(context.req.query("lastId") ?? 1) > 1) return undefined;
    const ids = service.bookmarks.itemsOf(service.requireAccount(context), "doubt_id");
    return writeAll(
      context,
      ids.flatMap((id) => sampleDoubts.find((doubt) => doubt.id === id) ?? []),
    );
  });
}
