import { expect, it } from "vitest";
import { startSignedInTestSession } from "../../../../service/start_test_session";
import { initCalendarDate } from "../../../dates/calendar_date";
import { todayInCalendarSystem } from "../../../dates/calendar_date_time";
import { CampaignRepository } from "../campaign_repository";
import { CreateCampaignHolder } from "./create_campaign_holder";

it("says everything that is missing, then makes the campaign", async () => {
  const { requests } = await startSignedInTestSession();
  const holder = new CreateCampaignHolder();
  holder.change({ dhikr: "  ", target: "0" });
  expect(await holder.submit()).toBeUndefined();
  expect(Object.values(holder.state.errors).filter(Boolean)).toHaveLength(4);
  expect(requests).toHaveLength(0);

  const { year } = todayInCalendarSystem("Shamsi");
  const endDate = initCalendarDate("Shamsi", year + 1, 5, 10);
  holder.change({ dhikr: "یا الله", target: "1000", endDate, endsBy: "count" });
  const made = await holder.submit();
  expect(made).toMatchObject({ text: "یا الله", targetCount: 1000, endsBy: "count", endDate });
  const [own] = await new CampaignRepository().readOwnCampaigns(undefined);
  expect(own).toMatchObject({ campaign: { id: made!.id }, isPassedThreshold: false, countLeft: 1000 });
});
