import { afterEach, expect, it } from "vitest";
import { startSignedInTestSession } from "../../../../service/start_test_session";
import { JsonRecord } from "../../../core/api/json_record";
import type { ItemRef } from "../item_ref";
import { type Comment, readComment, removeComment } from "./comment";
import { CommentsHolder, commentChanges } from "./comments_holder";

/** One without comments, and one with many. */
const quiet: ItemRef = { kind: "content", id: 5 };
const busy: ItemRef = { kind: "content", id: 5000 };

const holders: CommentsHolder[] = [];
async function open(item: ItemRef) {
  const holder = new CommentsHolder(item);
  holders.push(holder);
  await holder.comments.load();
  return holder;
}
afterEach(() => {
  for (const holder of holders.splice(0)) holder.close();
});

const textsOf = (holder: CommentsHolder) => holder.comments.state.items.map(({ text }) => text);

async function write(holder: CommentsHolder, text: string, answered?: Comment) {
  holder.answer(answered);
  holder.draft.write(text);
  expect(await holder.send()).toBeUndefined();
}

const comment = (id: string, ...replies: object[]) => ({ id, text: id, user: { name: id }, replies });

it("puts the answers of all depths under their comment, each once", () => {
  const json = comment("top", comment("A", comment("B", comment("C")), comment("D")), comment("D"));
  const { answers } = readComment(new JsonRecord(json))!;
  expect(answers.map(({ id, answered }) => [id, answered?.id])).toEqual([
    ["A", undefined],
    ["D", undefined],
    ["B", "A"],
    ["C", "B"],
  ]);
  const thread = { ...readComment(new JsonRecord(comment("top")))!, answers };
  expect(removeComment([thread], "A")[0]!.answers.map(({ id }) => id)).toEqual(["D"]);
  expect(removeComment([thread], "top")).toEqual([]);
});

it("shows all pages, each comment once", async () => {
  const { requests } = await startSignedInTestSession();
  const holder = await open(busy);
  expect(requests[0]!.url).toContain("type=content&node_id=5000&lastTime=null");
  while (holder.comments.state.hasNext) await holder.comments.loadNext();
  expect(holder.comments.state.items).toHaveLength(40);
});

it("sends a comment and answers at their places, and deletes one with what answers it", async () => {
  const { behave } = await startSignedInTestSession();
  const holder = await open(quiet);
  const elsewhere = await open(busy);
  const before = textsOf(elsewhere);
  await write(holder, "  یکم");
  await write(holder, "دوم");
  expect(textsOf(holder)).toEqual(["دوم", "  یکم"]);

  const top = () => holder.comments.state.items[1]!;
  await write(holder, "پاسخ", top());
  await write(holder, "پاسخ تازه‌تر", top());
  await write(holder, "پاسخ به پاسخ", top().answers[1]);
  const shown = ["پاسخ تازه‌تر", "پاسخ", "پاسخ به پاسخ"];
  expect(top().answers.map(({ text }) => text)).toEqual(shown);
  expect(holder.isOwn(top())).toBe(true);
  expect(holder.draft.state.answered).toBeUndefined();

  await behave({ unanswered: ["deactiveStatus"] });
  expect(await holder.remove(top().answers[1]!)).toBeDefined();
  await behave({});
  expect(await holder.remove(top().answers[1]!)).toBeUndefined();
  expect(top().answers.map(({ text }) => text)).toEqual(["پاسخ تازه‌تر"]);
  expect(commentChanges.value).toMatchObject({ item: quiet });
  expect(textsOf(elsewhere)).toEqual(before);
});

it("keeps an answer that was left half-written an answer, and forgets one that was never begun", async () => {
  const { settings } = await startSignedInTestSession();
  const first = await open(busy);
  const [comment] = first.comments.state.items;
  first.answer(comment);
  first.close();
  const second = await open(busy);
  expect(second.draft.state.answered).toBeUndefined();
  second.answer(comment);
  second.draft.write("پاسخ");
  second.close();
  // For another start of the app.
  await expect.poll(() => settings.get("FORM_DRAFTS")).toContain(comment!.id);
  const third = await open(busy);
  expect(await third.send()).toBeUndefined();
  expect(third.comments.state.items[0]!.answers.map(({ text }) => text)).toContain("پاسخ");
  expect(third.draft.state.answered).toBeUndefined();
});

it("keeps a text that could not be sent, and sends no blanks", async () => {
  let isDown = false;
  const { requests } = await startSignedInTestSession({}, ({ method }) =>
    isDown && method === "POST" ? new Response(null, { status: 500 }) : undefined,
  );
  const holder = await open(quiet);
  requests.length = 0;
  holder.draft.write(" \n ");
  await holder.send();
  expect(requests).toEqual([]);

  isDown = true;
  holder.draft.write("سلام");
  expect(await holder.send()).toBeDefined();
  holder.close();
  const later = await open(quiet);
  expect(later.draft.state).toMatchObject({ text: "سلام", sending: "failed" });
  isDown = false;
  await later.send();
  expect(textsOf(later)).toEqual(["سلام"]);
});

it("leaves the comments of others alone", async () => {
  await startSignedInTestSession();
  const holder = await open(busy);
  const [first] = holder.comments.state.items;
  expect(holder.isOwn(first!)).toBe(false);
  expect(await holder.remove(first!)).toMatchObject({ statusCode: 403 });
  expect(holder.comments.state.items[0]).toBe(first);
});
