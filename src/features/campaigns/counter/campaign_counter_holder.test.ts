import { afterEach, beforeEach, expect, it, vi } from "vitest";
import { openTestDatabases } from "../../../../service/open_test_databases";
import { startSignedInTestSession } from "../../../../service/start_test_session";
import { initCalendarDate } from "../../../dates/calendar_date";
import { dateTimeToDefaultCalendar } from "../../../dates/calendar_date_time";
import { CampaignRepository } from "../campaign_repository";
import { campaignNews } from "../counting/send_counts";
import type { LiveTotals } from "../live/live_totals";
import { type CampaignDetails, endMoment, isCampaignEnded, isCampaignFinished } from "../records/campaign";
import { CampaignCounterHolder, openCounter } from "./campaign_counter_holder";

const listeners = new Map<number, (totals: LiveTotals) => void>();
vi.mock("../live/live_totals", () => ({
  followTotals: (id: number, onTotals: (totals: LiveTotals) => void) => {
    listeners.set(id, onTotals);
    return () => listeners.delete(id);
  },
}));

/** Of the stand-in: one without waits, and one with two seconds from each dhikr to the next. */
const [free, slow] = [1, 3];
const onEnd = vi.fn();
let counter: CampaignCounterHolder;
let isGone = false;

beforeEach(async () => {
  await startSignedInTestSession({}, () => (isGone ? new Response("", { status: 404 }) : undefined));
  await openTestDatabases();
  vi.useFakeTimers({ toFake: ["Date"] });
  onEnd.mockClear();
  counter = new CampaignCounterHolder(onEnd);
});
afterEach(() => {
  vi.unstubAllEnvs();
  counter.close();
  vi.useRealTimers();
});

const passSeconds = (seconds: number) => vi.setSystemTime(Date.now() + seconds * 1000);

it("takes the next tap only after the campaign's wait", async () => {
  counter.show(await openCounter(slow));
  expect([counter.tap(), counter.tap()]).toEqual([true, false]);
  passSeconds(1);
  expect(counter.tap()).toBe(false);
  passSeconds(2);
  expect(counter.tap()).toBe(true);
  expect(counter.counted.value).toBe(2);
  counter.show(await openCounter(free));
  expect([counter.tap(), counter.tap()]).toEqual([true, true]);
});

it("rests after a number was added at once, also when it is opened again", async () => {
  counter.show(await openCounter(slow));
  await counter.addOffline(30);
  passSeconds(59);
  counter.show(await openCounter(slow));
  expect(counter.counted.value).toBe(30);
  expect(counter.tap()).toBe(false);
  passSeconds(2);
  expect(counter.tap()).toBe(true);
});

it("takes taps at once when the clock that was ahead at the last number is right again", async () => {
  counter.show(await openCounter(slow));
  passSeconds(24 * 3600);
  await counter.addOffline(30);
  passSeconds(-24 * 3600);
  expect(counter.tap()).toBe(true);
  counter.show(await openCounter(slow));
  expect(counter.tap()).toBe(true);
});

it("follows the totals of its campaign alone, which never go back", async () => {
  counter.show(await openCounter(free));
  const { totalCount } = counter.state!;
  listeners.get(free)!({ totalCount: totalCount - 20, attendedUsers: 4 });
  expect(counter.state).toMatchObject({ totalCount, attendedUsers: 4 });
  listeners.get(free)!({ totalCount: totalCount + 20, level: 5 });
  expect(counter.state).toMatchObject({ totalCount: totalCount + 20, attendedUsers: 4, level: 5 });
  counter.show(await openCounter(slow));
  expect([...listeners.keys()]).toEqual([slow]);
});

it("counts nothing more once the campaign has reached its target", async () => {
  counter.show(await openCounter(free));
  const { targetCount } = counter.state!;
  listeners.get(free)!({ totalCount: targetCount });
  expect(onEnd).not.toHaveBeenCalled();
  expect(counter.tap()).toBe(false);
  await counter.addOffline(10);
  expect(onEnd).toHaveBeenCalledTimes(2);
  expect(counter.counted.value).toBe(0);
});

it("ends when its last day is moved to one that has begun, and says so once", async () => {
  const { campaign } = await openCounter(free);
  const endingIn = (days: number): CampaignDetails => {
    const endDate = dateTimeToDefaultCalendar(new Date(Date.now() + days * 24 * 3_600_000));
    return { ...campaign, endsBy: "date", endDate };
  };
  counter.show({ campaign: endingIn(3) });
  expect(counter.tap()).toBe(true);
  campaignNews.value = { id: free, campaign: endingIn(-1) };
  campaignNews.value = { id: free, campaign: endingIn(-1) };
  expect(onEnd).toHaveBeenCalledOnce();
  expect(counter.tap()).toBe(false);
});

it("ends by the clocks of Iran, wherever its user lives", () => {
  vi.stubEnv("TZ", "America/Toronto");
  const campaign = { endsBy: "date", endDate: initCalendarDate("Shamsi", 1406, 1, 29) } as CampaignDetails;
  expect(endMoment(campaign)).toBe(Date.parse("2027-04-17T20:30:00Z"));
});

it("shows what another device has counted, and stops when the campaign is gone", async () => {
  counter.show(await openCounter(free));
  counter.tap();
  const { participationId, id } = counter.state!;
  await new CampaignRepository().sendCount(participationId, 60);
  await openCounter(free);
  expect(counter.counted.value).toBe(61);
  isGone = true;
  await expect(openCounter(free)).rejects.toThrow();
  expect(onEnd).toHaveBeenCalledTimes(1);
  expect([counter.state, counter.tap()]).toEqual([undefined, false]);
  isGone = false;
  counter.show(await openCounter(id));
  expect(counter.counted.value).toBe(61);
});

it.each([
  ["count", 999, false, false],
  ["count", 1000, true, true],
  ["count", 1001, true, false],
  ["date", 1000, false, false],
] as const)("by %s with %d of 1000: ended %s, closed to counts %s", (endsBy, totalCount, ended, finished) => {
  const campaign = { endsBy, totalCount, targetCount: 1000 } as CampaignDetails;
  expect([isCampaignEnded(campaign), isCampaignFinished(campaign)]).toEqual([ended, finished]);
});
