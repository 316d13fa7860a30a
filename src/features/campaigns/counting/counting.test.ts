import { beforeEach, expect, it } from "vitest";
import { openTestDatabases } from "../../../../service/open_test_databases";
import { signInAs, startSignedInTestSession } from "../../../../service/start_test_session";
import { serviceRegistry } from "../../../core/registry/service_registry";
import { signOut } from "../../../core/session/sign_out";
import { SettingsStore } from "../../../core/settings/settings_store";
import { addCounts, openCampaign, sendAllCounts, sendCounts } from "./send_counts";

const campaignId = 6;

/** The network fails the next time that counts are sent: before they have arrived, or before the answer has. */
let failure: "before" | "after" | undefined;
/** Done once while counts are on their way. */
let meanwhile: (() => Promise<void>) | undefined;
let session: Awaited<ReturnType<typeof startSignedInTestSession>>;

beforeEach(async () => {
  failure = undefined;
  meanwhile = undefined;
  session = await startSignedInTestSession({}, (request) => {
    if (request.method !== "PUT") return undefined;
    void meanwhile?.();
    meanwhile = undefined;
    if (!failure) return undefined;
    const hasArrived = failure === "after";
    failure = undefined;
    return (async () => {
      if (hasArrived) await session.client.fetchAnswer("PUT", request.url, await request.clone().text());
      throw new TypeError("No network");
    })();
  });
});

const count = (times: number) => {
  for (let time = 0; time < times; time++) addCounts(campaignId, 1);
};
const countSends = () => session.requests.filter(({ method }) => method === "PUT").length;
const readTotal = async () => (await openCampaign(campaignId)).userCount;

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
  expect(await readTotal()).toBe(before + 7);
});

it("counts what comes during a send once", async () => {
  const before = await readTotal();
  count(23);
  const send = sendCounts(campaignId);
  count(4);
  await send;
  await sendCounts(campaignId);
  expect(await readTotal()).toBe(before + 27);
  expect(countSends()).toBeLessThanOrEqual(3);
});

it("counts once what another window has written back while it was sent", async () => {
  const key = "CAMPAIGN_UNSENT_COUNTS";
  const before = await readTotal();
  count(4);
  const seenThere = JSON.parse(String(session.settings.get(key)));
  seenThere[campaignId].waiting += 1;
  meanwhile = () => {
    session.settings.set(key, JSON.stringify(seenThere));
    return serviceRegistry.get(SettingsStore).reload(key);
  };
  await sendCounts(campaignId);
  await sendCounts(campaignId);
  expect(await readTotal()).toBe(before + 5);
});

it.each(["before", "after"] as const)("counts once when the network fails %s they arrive", async (moment) => {
  const before = await readTotal();
  failure = moment;
  addCounts(campaignId, 3);
  await sendCounts(campaignId);
  addCounts(campaignId, 2);
  await sendAllCounts();
  await sendAllCounts();
  expect(await readTotal()).toBe(before + 5);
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
