import { RequestHolder } from "../../../core/state/request_holder";
import { text } from "../../../l10n/texts";
import { useHolder, useHolderState } from "../../../ui/screen/use_holder";
import { CampaignKindTabs } from "../campaign_kind_tabs";
import { CampaignCounter } from "../counter/campaign_counter";
import type { CampaignCounterHolder } from "../counter/campaign_counter_holder";
import { LevelBar } from "../counter/level_bar";
import { useCampaignCounter } from "../counter/use_campaign_counter";
import { CampaignChooser } from "./campaign_chooser";
import { CampaignChooserHolder } from "./campaign_chooser_holder";
import { openSpecialCampaigns } from "./open_special_campaigns";
import styles from "./special_campaign_screen.module.css";

/** The counter of the campaigns that the service has chosen. */
export function SpecialCampaignScreen() {
  const counter = useCampaignCounter();
  const opening = useHolder(() => new RequestHolder((signal) => openSpecialCampaigns(counter, signal)));
  const chooser = useHolder(() => new CampaignChooserHolder());
  const { isOpen } = useHolderState(chooser);
  const state = useHolderState(opening);
  return (
    <CampaignCounter
      counter={counter}
      opening={opening}
      settingsName="specialCampaignCounter"
      onUncover={isOpen ? () => chooser.setOpen(false) : undefined}
      above={
        <div className={styles.above}>
          <CampaignKindTabs selected="special" />
          {state.status === "success" && (
            <div className={styles.chooser}>
              <CampaignChooser holder={chooser} counter={counter} campaigns={state.data} />
            </div>
          )}
          <CampaignProgress counter={counter} />
        </div>
      }
    />
  );
}

function CampaignProgress({ counter }: { counter: CampaignCounterHolder }) {
  const campaign = useHolderState(counter);
  if (!campaign) return null;
  return (
    <section className={styles.card}>
      <h2 className={styles.level}>{text("campaign_second_level_1", campaign.level)}</h2>
      <LevelBar campaign={campaign} track="rgb(0 0 0 / 20%)" />
      <p className={styles.facts}>
        <span>
          {text("counted")}: <strong>{campaign.totalCount}</strong>
        </span>
        <span>
          {text("campaign_target")}: <strong>{campaign.targetCount}</strong>
        </span>
      </p>
    </section>
  );
}
