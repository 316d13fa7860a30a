import { beforeEach, expect, test } from "vitest";
import { openTestDatabases } from "../../../service/open_test_databases";
import { sampleDoubts } from "../../../service/samples/doubts";
import { startSignedInTestSession, startTestSession } from "../../../service/start_test_session";
import { assetDatabases } from "../../core/database/asset_databases";
import { openPrebuiltDatabase } from "../../core/database/open_databases";
import { serviceRegistry } from "../../core/registry/service_registry";
import { SettingsStore } from "../../core/settings/settings_store";
import { DataSyncManager } from "../../core/sync/data_sync_manager";
import { deviceRecord } from "../../core/sync/device_record";
import { AskDoubtHolder } from "./ask/ask_doubt_holder";
import { listOwnDoubts, loadDoubt } from "./data/doubt_repository";
import { doubtSync } from "./data/doubt_sync";
import { DoubtHolder } from "./details/doubt_holder";
import { DoubtList } from "./list/doubt_list";

const { signal } = new AbortController();
let answer: (request: Request) => Response | undefined;
let requests: Request[];

async function start(startSession = startTestSession) {
  answer = () => undefined;
  ({ requests } = await startSession({}, (request) => answer(request)));
  serviceRegistry.registerInstanceIfAbsent(
    DataSyncManager,
    new DataSyncManager(serviceRegistry.get(SettingsStore), deviceRecord),
  );
  await openTestDatabases();
}

beforeEach(() => start());

const askedPaths = () => requests.map(({ url }) => new URL(url).pathname.split("/").at(-2));
const database = () => openPrebuiltDatabase(assetDatabases.doubt);

/** Sends these objects in place of the service's news. */
const sendNews = (news: object) => {
  answer = ({ url }) => (url.includes("getOfflineDoubts") ? Response.json({ data: news }) : undefined);
};

test("a list that begins before the first sync has ended goes on from the phone, with each question once", async () => {
  answer = ({ url }) => (url.includes("getOfflineDoubts") ? new Response("", { status: 503 }) : undefined);
  const list = new DoubtList({ answers: "text", categoryId: 2 });
  await list.load();
  answer = () => undefined;
  await doubtSync.run();
  requests.length = 0;
  while (list.state.hasNext) await list.loadNext();
  expect(requests).toEqual([]);
  const expected = sampleDoubts.filter(({ category, voice }) => category.id === 2 && !voice);
  expect(list.state.items.map(({ id }) => id)).toEqual(expected.map(({ id }) => id).toReversed());
});

test("says why a new phone has no questions, and shows them after another try", async () => {
  answer = () => new Response("", { status: 503 });
  const list = new DoubtList();
  await list.load();
  expect(list.state).toMatchObject({ status: "error", failure: { statusCode: 503 } });
  answer = () => undefined;
  await list.retry();
  expect(list.state.items).toHaveLength(10);
});

test("the first rows of a sync that was cut short are not taken for all questions", async () => {
  await (await database()).execute(
    "INSERT INTO doubts (id, questionText, category_id, status, isAnswered) VALUES (1, 'سوره', 1, 1, 1)",
  );
  const list = new DoubtList();
  const search = new DoubtList({ words: "سوره یس" });
  await Promise.all([list.load(), search.load()]);
  expect(list.state.items[0]!.id).toBe(sampleDoubts.at(-1)!.id);
  expect(search.state.items).toHaveLength(1);
});

test("a sync tells of changes only when rows are different afterwards", async () => {
  const doubt = {
    id: 5,
    questionText: "؟",
    category_id: 1,
    status: true,
    isAnswered: false,
    answerVoice: " ",
  };
  const category = { id: 1, name: "تقویم" };
  const changes = async (news: object) => {
    sendNews(news);
    const before = doubtSync.changes.value;
    await doubtSync.run();
    return doubtSync.changes.value - before;
  };
  const news = { createdDoubts: [doubt], createdCategories: [category] };
  expect(await changes(news)).toBe(1);
  expect(await changes(news)).toBe(0);
  expect(await changes({ updatedDoubts: [{ ...doubt, questionText: "کی؟" }] })).toBe(1);
  expect(await (await database()).query("SELECT questionText, answerVoice FROM doubts")).toEqual([
    { questionText: "کی؟", answerVoice: null },
  ]);
  expect(await changes({ deletedDoubts: [{ id: 5 }] })).toBe(1);
  expect(await (await database()).query("SELECT id FROM doubts")).toEqual([]);
});

test("from its second run on, a sync asks for a month more", async () => {
  const started = Date.now();
  await doubtSync.run();
  await doubtSync.run();
  const [first, second] = requests
    .filter(({ url }) => url.includes("getOfflineDoubts"))
    .map(({ url }) => new Date(new URL(url).searchParams.get("modifiedAt")!).getTime());
  expect(first).toBe(1641042000000);
  expect(Math.abs(second! - started + 30 * 24 * 60 * 60 * 1000)).toBeLessThan(60_000);
});

test("one unreadable question fails the sync before anything is written", async () => {
  const good = { id: 1, questionText: "؟", category_id: 1, status: true, isAnswered: true };
  sendNews({ createdDoubts: [good, { ...good, id: 2, status: undefined }] });
  await expect(doubtSync.run()).rejects.toThrow("status");
  expect(await (await database()).query("SELECT id FROM doubts")).toEqual([]);
});

test("a question shows at once as the phone has it, and asks the service for the answer that it lacks", async () => {
  await doubtSync.run();
  requests.length = 0;
  /** What the page shows, one after the other. */
  const open = async (id: number) => {
    const holder = new DoubtHolder(id);
    const shown: unknown[] = [];
    holder.subscribe(() => shown.push("data" in holder.state ? holder.state.data : holder.state.status));
    await holder.load();
    return shown;
  };
  const answered = { question: "سوره فاتحه چند آیه دارد؟", isPublished: true };
  expect(await open(1)).toMatchObject([answered]);
  expect(requests).toEqual([]);

  const { id, question } = sampleDoubts.find((doubt) => !doubt.answer)!;
  answer = () => Response.json({ data: { id, questionText: question, answerText: "بقره", status: 1 } });
  expect(await open(id)).toMatchObject([{ question, answer: undefined }, { answer: "بقره" }]);
  answer = () => new Response("", { status: 500 });
  expect(await open(id)).toMatchObject([{ question, answer: undefined }]);
});

test("the chosen ones of an answer kind come from the service, after the last one shown", async () => {
  const list = new DoubtList({ answers: "voice" });
  list.sortBy("chosen");
  await expect.poll(() => list.state.status).toBe("success");
  await list.loadNext();
  const queries = requests.map(({ url }) => Object.fromEntries(new URL(url).searchParams));
  expect(queries).toEqual([
    { isChosen: "true", type: "2" },
    { isChosen: "true", type: "2", lastId: String(list.state.items.at(-1)!.id) },
  ]);
  expect(askedPaths()).toEqual(["getDoubts", "getDoubts"]);
  // Who taps the same order again wants it as it is by now.
  list.sortBy("chosen");
  await expect.poll(() => list.state.status).toBe("success");
  expect(requests).toHaveLength(3);
});

test("a search finds what was typed with Arabic letters", async () => {
  const list = new DoubtList({ words: "سوره يس" });
  await list.load();
  expect(list.state.items.map(({ question }) => question)).toEqual(["سوره یس چند آیه دارد؟"]);
});

test("a question is sent without the blanks around it and stands in the history", async () => {
  await start(startSignedInTestSession);
  const holder = new AskDoubtHolder();
  holder.change({ question: " \n " });
  expect(await holder.submit()).toBeUndefined();
  expect(Object.keys(holder.state.errors)).toEqual(["categoryId"]);
  holder.change({ categoryId: 1 });
  expect(await holder.submit()).toBeUndefined();
  expect(holder.state.errors.question).toBeTruthy();
  expect(requests).toEqual([]);

  holder.change({ question: " سوره کوثر چند کلمه دارد؟\n" });
  expect(await holder.submit()).toBe(true);
  const [own, ...others] = await listOwnDoubts(signal);
  expect(others).toEqual([]);
  expect(own).toMatchObject({ question: "سوره کوثر چند کلمه دارد؟", category: { id: 1 } });
  expect(await loadDoubt(own!.id, signal)).toMatchObject({ question: own!.question, answer: undefined });
});
