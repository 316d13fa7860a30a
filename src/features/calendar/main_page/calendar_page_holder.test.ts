import { beforeEach, expect, it, vi } from "vitest";
import { openTestDatabases } from "../../../../service/open_test_databases";
import { startTestSession } from "../../../../service/start_test_session";
import { initCalendarDate, julianDayOfCalendarDate } from "../../../dates/calendar_date";
import type { DateParts } from "../../../dates/date_parts";
import { loadDayOccasions } from "../data/occasions";
import { CalendarPageHolder } from "./calendar_page_holder";

const solar = (year: number, month: number, day: number) => initCalendarDate("Shamsi", year, month, day);
const parts = ({ year, month, day }: DateParts) => [year, month, day];
const names = ({ state }: CalendarPageHolder) => state.occasions?.map(({ name }) => name);

beforeEach(async () => {
  vi.useFakeTimers({ now: new Date(2026, 2, 20, 23, 50), toFake: ["Date"] });
  await startTestSession();
  await openTestDatabases();
  return () => vi.useRealTimers();
});

it("is about today until another day is chosen, and follows the clock into the next year", async () => {
  const holder = new CalendarPageHolder();
  expect([parts(holder.day), holder.state.chosen]).toEqual([[1404, 12, 29], undefined]);
  holder.goTo(holder.state.today);
  vi.setSystemTime(new Date(2026, 2, 21, 0, 1));
  holder.refreshToday();
  expect([parts(holder.day), holder.state.month.month]).toEqual([[1405, 1, 1], 1]);
  await expect.poll(() => names(holder)).toContain("عید نوروز");
  expect(holder.state.holidays).toContain(julianDayOfCalendarDate(solar(1405, 1, 13)));

  holder.choose(solar(1405, 1, 31));
  holder.turnTo({ year: 1405, month: 7 });
  expect(parts(holder.day)).toEqual([1405, 7, 30]);
  vi.setSystemTime(new Date(2026, 2, 22, 0, 1));
  holder.refreshToday();
  expect([parts(holder.day), parts(holder.state.today)]).toEqual([
    [1405, 7, 30],
    [1405, 1, 2],
  ]);
});

it("shows the occasions of the day that was tapped last", async () => {
  const holder = new CalendarPageHolder(solar(1405, 1, 13));
  const before = solar(1410, 2, 12);
  holder.choose(before);
  holder.choose(solar(1405, 1, 13));
  await expect.poll(() => names(holder)).toContain("روز طبیعت");
  await loadDayOccasions(before);
  await Promise.resolve();
  expect(names(holder)).toContain("روز طبیعت");
});
