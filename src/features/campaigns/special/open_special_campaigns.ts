import { CampaignRepository } from "../campaign_repository";
import { type CampaignCounterHolder, openCounter } from "../counter/campaign_counter_holder";
import type { SpecialCampaign } from "../records/campaign";
import { readLastCountedCampaign } from "./last_counted_campaign";

/** Gives what there is to choose from, with the last one counted, or the first, in the counter. */
export async function openSpecialCampaigns(
  counter: CampaignCounterHolder,
  signal?: AbortSignal,
): Promise<readonly SpecialCampaign[]> {
  const campaigns = await new CampaignRepository().readSpecialCampaigns(signal);
  const last = readLastCountedCampaign();
  const chosen = campaigns.find(({ id }) => id === last) ?? campaigns[0];
  if (chosen) counter.show(await openCounter(chosen.id, signal));
  return campaigns;
}
