import { expect, it } from "vitest";
import { UserCampaigns } from "./user_campaigns";

it("drops what was removed from every page, and picks all of the first one alone", async () => {
  const ids = [9, 8, 7, 6, 5];
  const campaigns = new UserCampaigns(async (lastId) => {
    const start = lastId === undefined ? 0 : ids.indexOf(lastId) + 1;
    return ids.slice(start, start + 2).map((id) => ({ id }));
  });
  await campaigns.load();
  await campaigns.loadNext();
  await campaigns.loadNext();
  campaigns.remove([8, 6]);
  expect(campaigns.state.items.map(({ id }) => id)).toEqual([9, 7, 5]);
  expect(campaigns.firstIds).toEqual([9]);
});
