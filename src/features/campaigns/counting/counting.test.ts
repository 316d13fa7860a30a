import { beforeEach, expect, it, vi } from "vitest";
import { openTestDatabases } from "../../../../service/open_test_databases";
import { signInAs, startSignedInTestSession, type TestSession } from "../../../../service/start_test_session";
import { buildApiUrl } from "../../../core/api/api_url";
import { serviceRegistry } from "../../../core/registry/service_registry";
import { signOut } from "../../../core/session/sign_out";
import { SettingsStore } from "../../../core/settings/settings_store";
import { CampaignRepository } from "../campaign_repository";
import { addCounts, openCampaign, sendAllCounts, sendCounts } from "./send_counts";

const campaignId = 6;

const path = "addCampaignCount";
const countsUrl = () => buildApiUrl(`campaign/userCampaignApi/${path}/`, { lang: true });

/** Has a say in what becomes of the next counts that are sent. */
let onSend: ((request: Request) => Promise<void>) | undefined;
let session: TestSession;

beforeEach(async () => {
  onSend = undefined;
  session = await startSignedInTestSession({}, (request) => {
    if (request.method !== "PUT" || !onSend) return undefined;
    const decide = onSend;
    onSend = undefined;
    return decide(request.clone()).then(() => session.service.fetch(request));
  });
});

const count = (times: number) => {
  for (let time = 0; time < times; time++) addCounts(campaignId, 1);
};
const countSends = () => session.requests.filter(({ method }) => method === "PUT").length;
const readTotal = async () => (await openCampaign(campaignId)).userCount;
/** What the service has, whatever this phone thinks. */
const readServiceTotal = async () => (await new CampaignRepository().readCampaign(campaignId)).userCount;

async function countOnAnotherDevice(times: number): Promise<void> {
  const { participationId, userCount } = await new CampaignRepository().readCampaign(campaignId);
  await session.client.putApiRequest(countsUrl(), { id: participationId, count: userCount + times });
}

it("sends five counts together, and fewer when it is asked to", async () => {
  const before = await readTotal();
  count(4);
  expect(await readTotal()).toBe(before + 4);
  expect(countSends()).toBe(0);
  count(1);
  await sendCounts(campaignId);
  expect(countSends()).toBe(1);
  await sendCounts(campaignId);
  expect(countSends()).toBe(1);
  addCounts(campaignId, 2);
  await sendAllCounts();
  expect(countSends()).toBe(2);
  expect(await readServiceTotal()).toBe(before + 7);
});

it("counts what comes during a send once", async () => {
  const before = await readTotal();
  count(23);
  const send = sendCounts(campaignId);
  count(4);
  await send;
  await sendCounts(campaignId);
  expect(await readServiceTotal()).toBe(before + 27);
  expect(countSends()).toBeLessThanOrEqual(3);
});

it("adds to what another device has counted since the last answer", async () => {
  const before = await readTotal();
  await countOnAnotherDevice(60);
  count(5);
  await sendCounts(campaignId);
  expect(await readServiceTotal()).toBe(before + 65);
});

it("loses nothing that was counted without a network while another device counted", async () => {
  const before = await readTotal();
  vi.stubGlobal("navigator", { onLine: false });
  count(7);
  await sendAllCounts();
  vi.stubGlobal("navigator", { onLine: true });
  await countOnAnotherDevice(60);
  await sendAllCounts();
  expect(await readServiceTotal()).toBe(before + 67);
});

it.each(["failing", "unanswered"])("counts once what is sent by a request that is %s", async (behaviour) => {
  const before = await readTotal();
  await session.behave({ [behaviour]: [path] });
  addCounts(campaignId, 3);
  await sendCounts(campaignId);
  await session.behave({});
  addCounts(campaignId, 2);
  await sendAllCounts();
  await sendAllCounts();
  expect(await readServiceTotal()).toBe(before + 5);
});

it("makes good what an earlier total takes back when it is carried out late", async () => {
  const before = await readTotal();
  let late: unknown;
  onSend = async (request) => {
    late = await request.json();
    throw new TypeError("No answer");
  };
  count(5);
  await sendCounts(campaignId);
  count(25);
  await sendAllCounts();
  await session.client.putApiRequest(countsUrl(), late as object);
  expect(await readServiceTotal()).toBe(before + 5);
  await sendAllCounts();
  expect(await readServiceTotal()).toBe(before + 30);

  vi.useFakeTimers({ toFake: ["Date"], now: Date.now() + 600_000 });
  await sendAllCounts();
  session.requests.length = 0;
  await sendAllCounts();
  expect([session.requests.length, await readTotal()]).toEqual([0, before + 30]);
  vi.useRealTimers();
});

it.each([path, "campaign/"])("keeps the counts while the service doesn't know %s", async (unknown) => {
  const before = await readTotal();
  await session.behave({ failing: [unknown], status: 404 });
  count(12);
  await sendAllCounts();
  await session.behave({});
  await countOnAnotherDevice(60);
  count(1);
  await sendAllCounts();
  expect(await readServiceTotal()).toBe(before + 73);
});

it("counts once what another window counts while this one sends", async () => {
  const before = await readTotal();
  const key = "CAMPAIGN_UNSENT_COUNTS";
  onSend = async () => {
    await session.storage.update(key, (value) => {
      const all = JSON.parse(String(value));
      all[campaignId].waiting += 2;
      return JSON.stringify(all);
    });
  };
  count(5);
  await sendCounts(campaignId);
  await serviceRegistry.get(SettingsStore).reload(key);
  await sendAllCounts();
  expect(await readServiceTotal()).toBe(before + 7);
});

it("keeps the counts of a user who signs out until he is back, and sends them for nobody else", async () => {
  await openTestDatabases();
  const before = await readTotal();
  addCounts(campaignId, 3);
  await signOut();
  await sendAllCounts();
  expect(countSends()).toBe(0);
  await signInAs("09120000000");
  const others = await readTotal();
  await sendAllCounts();
  expect([countSends(), await readTotal()]).toEqual([0, others]);

  await signOut();
  await signInAs("09123456789");
  await sendAllCounts();
  expect(await readTotal()).toBe(before + 3);
  expect(countSends()).toBe(1);
});
