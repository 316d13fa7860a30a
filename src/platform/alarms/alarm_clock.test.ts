import { beforeEach, expect, it, vi } from "vitest";
import { type Alarm, AlarmClock } from "./alarm_clock";

const minute = 60_000;
const noon = Date.UTC(2026, 2, 21, 12);

let plan: readonly Alarm[];
let handledUntil: number;
let told: string[];

const openWindow = () =>
  new AlarmClock({
    readPlan: () => plan,
    writePlan: async (alarms) => {
      plan = alarms;
    },
    readHandledUntil: () => handledUntil,
    writeHandledUntil: async (moment) => {
      handledUntil = moment;
    },
  });

const start = (clock: AlarmClock<Alarm>) => {
  const minutes = (alarms: readonly Alarm[]) => alarms.map(({ at }) => (at - noon) / minute).join(",");
  clock.start(
    (alarm) => told.push(`rings ${minutes([alarm])}`),
    (alarms) => told.push(`missed ${minutes(alarms)}`),
  );
  return clock;
};

beforeEach(() => {
  vi.useFakeTimers({ now: noon });
  plan = [];
  handledUntil = 0;
  told = [];
  return () => vi.useRealTimers();
});

it("rings each alarm once at its moment, whichever window is open then", async () => {
  const first = start(openWindow());
  await first.replaceAll([2, 5, 90].map((minutes) => ({ at: noon + minutes * minute })));
  vi.advanceTimersByTime(2 * minute - 1);
  expect(told).toEqual([]);
  vi.advanceTimersByTime(1);
  expect(told).toEqual(["rings 2"]);
  first.stop();
  start(openWindow());
  vi.advanceTimersByTime(200 * minute);
  expect(told).toEqual(["rings 2", "rings 5", "rings 90"]);
});

it("tells what it has missed, rings what is a little late, and never both of an azan and its reminder", () => {
  plan = [-20, -4, -1].map((minutes) => ({ at: noon + minutes * minute }));
  start(openWindow());
  expect(told).toEqual(["missed -20,-4", "rings -1"]);
  vi.setSystemTime(noon + 60 * minute);
  plan = [{ at: noon + 50 * minute }];
  vi.advanceTimersByTime(minute);
  expect(told.slice(2)).toEqual(["missed 50"]);
});

it("rings what is due at the moment when the plan is replaced", async () => {
  plan = [{ at: noon }, { at: noon + minute }];
  const clock = openWindow();
  await clock.replaceAll([{ at: noon + 10 * minute }]);
  expect(clock.findDue(noon)).toEqual({ at: noon });
  start(clock);
  vi.advanceTimersByTime(10 * minute);
  expect(told).toEqual(["rings 0", "rings 10"]);
});

it("goes on ringing after the clock was put back", () => {
  plan = [{ at: noon + 3 * minute }];
  handledUntil = noon + 1000 * minute;
  start(openWindow());
  vi.advanceTimersByTime(3 * minute);
  expect(told).toEqual(["rings 3"]);
});
