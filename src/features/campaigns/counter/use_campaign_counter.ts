import { text } from "../../../l10n/texts";
import { useHolder } from "../../../ui/screen/use_holder";
import { showCountingEndDialog } from "../../dhikr";
import { CampaignCounterHolder } from "./campaign_counter_holder";

/** A screen's counter, which says when its campaign is over. */
export const useCampaignCounter = (): CampaignCounterHolder =>
  useHolder(
    () =>
      new CampaignCounterHolder(() =>
        showCountingEndDialog(text("campagin_end"), text("campaign_end_description")),
      ),
  );
