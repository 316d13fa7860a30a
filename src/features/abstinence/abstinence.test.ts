import { afterEach, beforeEach, expect, it, vi } from "vitest";
import { startSignedInTestSession } from "../../../service/start_test_session";
import { ApiError } from "../../core/api/api_error";
import { JsonRecord } from "../../core/api/json_record";
import { NotificationManager } from "../../core/notifications/notification_manager";
import { serviceRegistry } from "../../core/registry/service_registry";
import { SettingsStore } from "../../core/settings/settings_store";
import { addDaysToCalendarDate } from "../../dates/add_to_calendar_date";
import { initCalendarDate } from "../../dates/calendar_date";
import { todayInUserCalendar } from "../../dates/calendar_date_time";
import { compareCalendarDays } from "../../dates/compare_calendar_dates";
import { AbstinenceRepository } from "./abstinence_repository";
import { CreateProgrammeHolder } from "./creation/create_programme_holder";
import { HistoryHolder } from "./history/history_holder";
import { ProgrammeListHolder } from "./lists/programme_list_holder";
import { participationChanges } from "./participation_changes";
import { buildProgrammeStatusText, hasProgrammeStarted } from "./programme/programme_days";
import { ProgrammeHolder } from "./programme/programme_holder";
import { endOfProgramme, readPastProgramme, readProgramme } from "./records/programme";
import { readScoreReport } from "./records/score_report";

// Noon, where the service and the phone have the same day.
beforeEach(() => vi.useFakeTimers({ now: new Date(2026, 11, 30, 12), toFake: ["Date"] }));
afterEach(() => vi.useRealTimers());

async function start(answer?: Parameters<typeof startSignedInTestSession>[1]) {
  const session = await startSignedInTestSession({}, answer);
  const manager = new NotificationManager(serviceRegistry.get(SettingsStore), () => {});
  serviceRegistry.registerInstanceIfAbsent(NotificationManager, manager);
  return session;
}

const named = (list: ProgrammeListHolder) => list.state.programmes.map(({ category }) => category?.name);

it("joins a public programme, scores it and leaves it, and the list follows", async () => {
  const { behave } = await start();
  const repository = new AbstinenceRepository();
  const list = new ProgrammeListHolder("public");
  await list.load();
  const [running] = list.state.programmes;
  expect(running).toMatchObject({ participate: false, category: { name: "ترک غیبت" } });

  await repository.join(running!.id);
  participationChanges.value = { programmeId: running!.id, hasJoined: true };
  await expect.poll(() => list.state.programmes[0]?.participate).toBe(true);

  const programme = new ProgrammeHolder(running!.id);
  await programme.load();
  await programme.addScore(40);
  await programme.addScore(90);
  expect(programme.state).toMatchObject({ data: { participation: { score: 90, average: 90 } } });

  await behave({ unanswered: ["deleteUserLeaveSin"] });
  await expect(programme.withdraw()).rejects.toThrow();
  await behave({});
  await programme.withdraw();
  expect(named(list)).toEqual(["ترک دروغ", "ترک گناه خشم"]);
});

it("makes a programme about a sin of the user's own, from the chosen day on", async () => {
  const { requests } = await start();
  const holder = new CreateProgrammeHolder();
  await holder.loadSins();
  const added = await Promise.all([holder.addSin("دیر خوابیدن"), holder.addSin("دیر خوابیدن")]);
  expect(added).toEqual([true, false]);
  expect(holder.state.sins).toMatchObject({ data: expect.arrayContaining([holder.state.sin]) });
  const own = (await new AbstinenceRepository().readSins()).filter(({ name }) => name === "دیر خوابیدن");
  expect(own).toEqual([holder.state.sin]);

  const tomorrow = addDaysToCalendarDate(todayInUserCalendar(), 1);
  const created = await holder.create(holder.state.sin!, tomorrow);
  expect(await requests.at(-1)!.json()).toMatchObject({ name: null, startDate: "2026-12-31T00:00:00.000" });
  expect(created).toMatchObject({ isPrivate: true, category: { name: "دیر خوابیدن" } });
  expect(compareCalendarDays(created.start!, tomorrow)).toBe(0);

  const list = new ProgrammeListHolder("private");
  await list.load({ opens: true });
  expect(named(list)).toEqual(["دیر خوابیدن"]);
  expect(list.state.isOpen).toBe(true);
});

it("keeps the history as it was when nothing could be removed", async () => {
  let isDown = false;
  await start(({ method }) => (isDown && method === "PUT" ? Response.json({}, { status: 500 }) : undefined));
  const history = new HistoryHolder();
  await history.load();
  const entries = history.state.status === "success" ? history.state.data : [];
  expect(entries).toHaveLength(2);
  const ids = [entries[0]!.id];

  isDown = true;
  await expect(history.remove(ids)).rejects.toThrow(ApiError);
  expect(history.state).toMatchObject({ data: entries });
  isDown = false;
  await history.remove(ids);
  expect(history.state).toMatchObject({ data: [entries[1]] });
});

it("keeps a list that failed to load again, and asks anew at the next tap", async () => {
  let isDown = false;
  await start(({ url }) =>
    isDown && url.includes("LeaveSins") ? Response.json({}, { status: 500 }) : undefined,
  );
  const list = new ProgrammeListHolder("public");
  await list.load();
  isDown = true;
  await list.load();
  expect(list.state).toMatchObject({ loading: { status: "error" }, isOpen: false });
  expect(list.state.programmes).toHaveLength(3);
  isDown = false;
  await list.press();
  expect(list.state).toMatchObject({ loading: { status: "success" }, isOpen: true });
});

it.each([
  [-40, "چله به پایان رسید.", true],
  [-39, "آخرین روز چله", true],
  [-38, "یک روز باقی‌مانده", true],
  [0, "سی و نه روز باقی‌مانده", true],
  [1, "چله هنوز شروع نشده است", false],
])("says how a programme stands that begins in %i days", (days, status, hasStarted) => {
  const today = todayInUserCalendar();
  const start = { ...addDaysToCalendarDate(today, days), hour: 0 };
  const programme = { start, end: endOfProgramme(start) };
  expect(buildProgrammeStatusText(programme, today)).toBe(status);
  expect(hasProgrammeStarted(programme, today)).toBe(hasStarted);
});

it("reads what the service sends", () => {
  const startObj = { jalali_date: "1405-01-01", jalali_time: "00:00:00" };
  const { end } = readProgramme(new JsonRecord({ id: 1, startObj }))!;
  expect(end).toEqual(initCalendarDate("Shamsi", 1405, 2, 9));
  expect(readPastProgramme(new JsonRecord({ id: 1, startObj, score: 87.9 }))?.score).toBe(87);

  const report = (userScore: object) => readScoreReport(new JsonRecord({ userScore, dailyScores: [] }));
  expect(report({ scoreRate: 5, AttemptRate: 3, attemptRate: 5 })?.attemptRate).toBe(3);
  expect(report({ scoreRate: 5 })?.attemptRate).toBe(0);
  expect(report({})).toBeUndefined();
});
