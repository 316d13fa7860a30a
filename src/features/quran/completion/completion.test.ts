import { beforeEach, expect, it } from "vitest";
import { openTestDatabases } from "../../../../service/open_test_databases";
import { startSignedInTestSession, type TestSession } from "../../../../service/start_test_session";
import { QuranMarks, quranMarks } from "../marks/quran_marks";
import { CompletionHolder } from "./completion_holder";
import { formatTimeLeft } from "./completion_page";
import { fetchCompletionGeneralReport, fetchCompletionUserReport } from "./completion_repository";

let requests: Request[];
let behave: TestSession["behave"];
let refuse: string | undefined;
const { signal } = new AbortController();

beforeEach(async () => {
  refuse = undefined;
  ({ requests, behave } = await startSignedInTestSession({}, ({ url }) =>
    refuse && url.includes(refuse) ? new Response(null, { status: 500 }) : undefined,
  ));
  await openTestDatabases();
});

async function openPage() {
  const holder = new CompletionHolder();
  await holder.page.load();
  const state = holder.page.state;
  if (state.status !== "success") throw new Error(state.status);
  return { holder, page: state.data };
}

const reports = async () => {
  const sent = requests.filter(({ method }) => method === "POST");
  return Promise.all(sent.map(async (request) => (await request.clone().json()).status));
};

it("hands out a page with its verses, and counts it once it is read", async () => {
  const { holder, page } = await openPage();
  expect(page.verses.length).toBeGreaterThan(5);
  expect(page).toMatchObject({ suraName: expect.stringMatching(/./), secondsLeft: 5400 });
  expect(await Promise.all([holder.report("read"), holder.report("read")])).toEqual([true, false]);
  expect(await reports()).toEqual([1]);
  expect(await fetchCompletionUserReport(signal)).toMatchObject({
    total: 1,
    read: 1,
    readPages: [{ number: page.number, suraName: expect.stringMatching(/./) }],
    withdrawnPages: [],
  });
  expect((await fetchCompletionGeneralReport(signal)).remainingPages).toBeGreaterThan(0);
});

it("takes a page for reported that the service refuses after no answer has come", async () => {
  const { holder } = await openPage();
  await behave({ unanswered: ["addConcludeQuranPage"] });
  expect(await holder.report("read")).toBe(false);
  await behave({});
  expect(await holder.report("read")).toBe(true);
  expect(await holder.report("read")).toBe(false);
});

it("knows which pages were marked before", async () => {
  await new QuranMarks().toggle({ kind: "page", number: 7 });
  await openPage();
  await expect.poll(() => quranMarks().has({ kind: "page", number: 7 })).toBe(true);
});

it.each([
  { fails: undefined, isReported: true, statuses: [1] },
  { fails: "addConcludeQuranPage", isReported: false, statuses: [1, 3] },
])("gives back a page whose time ends only when it is not reported as read: $statuses", async (row) => {
  const { holder, page } = await openPage();
  refuse = row.fails;
  const [isReported] = await Promise.all([holder.report("read"), holder.reportTimeOver(page)]);
  expect(isReported).toBe(row.isReported);
  expect(await reports()).toEqual(row.statuses);
  // The user may still be asked about the page.
  expect(await holder.report("read")).toBe(false);
  expect(await reports()).toEqual(row.statuses);
});

it.each([
  [5400, "90:00"],
  [65, "1:05"],
  [45, "00:45"],
  [0, "00:00"],
])("writes %i seconds as %s", (seconds, shown) => {
  expect(formatTimeLeft(seconds)).toBe(shown);
});
