import { afterEach, beforeEach, expect, it, vi } from "vitest";
import { openTestDatabases } from "../../../../service/open_test_databases";
import { startTestSession } from "../../../../service/start_test_session";
import { openApplicationDatabase } from "../../../core/database/open_databases";
import { serviceRegistry } from "../../../core/registry/service_registry";
import { SettingsStore } from "../../../core/settings/settings_store";
import { CounterHolder } from "./counter_holder";
import {
  plainSession,
  shownCount,
  shownText,
  tasbihatSession,
  withShownCount,
  withTaps,
} from "./counting_session";
import { deleteRuns, listCountedRuns } from "./run_store";

beforeEach(async () => {
  await startTestSession();
  await openTestDatabases();
});

const rows = async () =>
  (await openApplicationDatabase()).query<{ text: string; count: number }>(
    "SELECT text, count FROM recitations_history ORDER BY id",
  );
const stored = async () => (await rows()).map(({ text, count }) => [text, count]);

async function open(): Promise<CounterHolder> {
  const counter = new CounterHolder();
  await counter.load();
  return counter;
}

const tap = (counter: CounterHolder, times: number) => {
  for (let tapped = 0; tapped < times; tapped += 1) counter.tap();
};

it.each([
  [0, 0, "اللهُ أکْبَرُ"],
  [34, 34, "اللهُ أکْبَرُ"],
  [35, 1, "اَلْحَمْدُ لِلهِ"],
  [67, 33, "اَلْحَمْدُ لِلهِ"],
  [68, 1, "سُبْحانَ اللهِ"],
  [100, 33, "سُبْحانَ اللهِ"],
])("shows tap %i of the tasbihat as %i", (taps, shown, phrase) => {
  const session = withTaps(tasbihatSession(200), taps);
  expect([shownCount(session), shownText(session)]).toEqual([shown, `تسبیحات: ${phrase}`]);
});

it("counts down to 0, and takes a number that is typed in as what is left", () => {
  const session = plainSession("یا حی", { target: 100, countingMethod: "descending", counted: 1 });
  expect(shownCount(session)).toBe(99);
  expect(withShownCount(session, 40).counted).toBe(60);
  expect(shownCount({ ...session, counted: 120 })).toBe(0);
});

it("keeps every tap, whenever the app is closed", async () => {
  const counter = await open();
  tap(counter, 200);
  counter.close();
  await expect.poll(stored).toEqual([[counter.state.session.text, 200]]);
  expect((await open()).state.session.counted).toBe(200);
});

/** A page that can end. */
function stubPage(): EventTarget {
  const page = new EventTarget();
  const storage = new Map<string, string>();
  vi.stubGlobal("addEventListener", page.addEventListener.bind(page));
  vi.stubGlobal("removeEventListener", page.removeEventListener.bind(page));
  vi.stubGlobal("localStorage", {
    getItem: (key: string) => storage.get(key),
    setItem: (key: string, value: string) => storage.set(key, value),
    removeItem: (key: string) => storage.delete(key),
  });
  return page;
}
afterEach(() => vi.unstubAllGlobals());

it("keeps the taps whose write is lost with the page", async () => {
  const page = stubPage();
  const settings = serviceRegistry.get(SettingsStore);
  await settings.write("DATA_OWNER", 1);
  const counter = await open();
  await expect.poll(() => settings.readNumber("recitationCounter_run")).toBeDefined();
  tap(counter, 3);
  page.dispatchEvent(new Event("pagehide"));
  await expect.poll(async () => (await rows())[0]?.count).toBe(3);
  const older = "UPDATE recitations_history SET count = 0, updatedAt = updatedAt - 10";
  await (await openApplicationDatabase()).execute(older);
  await settings.write("DATA_OWNER", 2);
  expect((await open()).state.session.counted).toBe(0);
  await settings.write("DATA_OWNER", 1);
  expect((await open()).state.session.counted).toBe(3);
  await expect.poll(async () => (await rows()).map(({ count }) => count)).toEqual([3]);
});

it("ends at its target, and begins a row of its own with each start", async () => {
  const counter = await open();
  counter.start(plainSession("یا نور", { target: 3 }));
  tap(counter, 5);
  counter.start(plainSession("یا نور", { target: 3 }));
  tap(counter, 1);
  await expect.poll(stored).toEqual([
    [expect.any(String), 0],
    ["یا نور", 3],
    ["یا نور", 1],
  ]);
});

it("goes on with the next round of the tasbihat when it is opened again, and after a reset", async () => {
  const counter = await open();
  counter.start(tasbihatSession());
  tap(counter, 103);
  expect([counter.tap(), shownCount(counter.state.session)]).toEqual([false, 33]);
  await expect.poll(async () => (await stored()).at(-1)).toEqual(["تسبیحات", 100]);
  const again = await open();
  expect(shownCount(again.state.session)).toBe(0);
  tap(again, 130);
  await expect.poll(async () => (await stored()).at(-1)).toEqual(["تسبیحات", 200]);
  again.reset();
  tap(again, 40);
  expect([shownCount(again.state.session), again.state.session.counted]).toEqual([6, 240]);
  again.reset();
  expect(again.state.session.counted).toBe(200);
  again.start(again.state.session);
  expect(shownCount(again.state.session)).toBe(0);
});

it("goes on counting when its run has been deleted, and opens the same dhikr after a reset", async () => {
  const counter = await open();
  counter.start(plainSession("یا نور"));
  tap(counter, 4);
  await expect.poll(async () => (await listCountedRuns()).length).toBe(1);
  await deleteRuns((await listCountedRuns()).map(({ id }) => id));
  tap(counter, 1);
  await expect.poll(async () => (await stored()).at(-1)).toEqual(["یا نور", 5]);
  counter.reset();
  await expect.poll(async () => (await stored()).at(-1)).toEqual(["یا نور", 0]);
  expect((await open()).state.session).toMatchObject({ text: "یا نور", counted: 0 });
});

it("keeps the taps that its run has got while the user picked it in the history", async () => {
  const counter = await open();
  tap(counter, 4);
  await expect.poll(async () => (await listCountedRuns())[0]?.session.counted).toBe(4);
  const [run] = await listCountedRuns();
  tap(counter, 1);
  counter.resume(run!.id, run!.session);
  expect(counter.state.session.counted).toBe(5);
});

it("adds taps that come as the user returns from another window to those made there", async () => {
  const here = await open();
  tap(here, 1);
  await expect.poll(async () => (await stored())[0]?.[1]).toBe(1);
  const there = await open();
  tap(there, 5);
  // The user changes the window faster than that.
  const loading = here.load();
  tap(here, 2);
  await loading;
  await expect.poll(stored).toEqual([[here.state.session.text, 8]]);
  await expect.poll(() => here.state.session.counted).toBe(8);
});

it("keeps what a full store has refused when the app comes back into view", async () => {
  const database = await openApplicationDatabase();
  const counter = await open();
  tap(counter, 1);
  await expect.poll(stored).toEqual([[expect.any(String), 1]]);
  await database.execute(
    "CREATE TRIGGER full BEFORE UPDATE ON recitations_history BEGIN SELECT RAISE(ABORT, 'full'); END",
  );
  tap(counter, 6);
  await expect.poll(() => counter.state.isUnsaved).toBe(true);
  await counter.load();
  expect(counter.state.session.counted).toBe(7);

  await database.execute("DROP TRIGGER full");
  await counter.load();
  expect(counter.state).toMatchObject({ isUnsaved: false, session: { counted: 7 } });
  expect(await stored()).toEqual([[expect.any(String), 7]]);
});
