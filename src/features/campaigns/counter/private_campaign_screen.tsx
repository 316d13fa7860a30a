import { RequestHolder } from "../../../core/state/request_holder";
import { text } from "../../../l10n/texts";
import { HelpTip } from "../../../ui/controls/help_tip";
import { HomeMenu } from "../../../ui/controls/home_menu";
import { Icon } from "../../../ui/controls/icon";
import { markLatin } from "../../../ui/controls/mark_latin";
import { useHolder, useHolderState } from "../../../ui/screen/use_holder";
import { CampaignCounter } from "./campaign_counter";
import { type CampaignCounterHolder, openCounter } from "./campaign_counter_holder";
import { LevelBar } from "./level_bar";
import styles from "./private_campaign_screen.module.css";
import { useCampaignCounter } from "./use_campaign_counter";

/** The counter of one campaign, from a list or a link. */
export function PrivateCampaignScreen({ args: { id } }: { args: { readonly id: number } }) {
  const counter = useCampaignCounter();
  const opening = useHolder(
    () => new RequestHolder(async (signal) => counter.show(await openCounter(id, signal))),
  );
  return (
    <CampaignCounter
      counter={counter}
      opening={opening}
      settingsName="campaignCounter"
      lines={2}
      actions={
        <>
          <HelpTip color="var(--bar-ink)">{text("campaign_counter_guide")}</HelpTip>
          <HomeMenu color="var(--bar-ink)" />
        </>
      }
      above={<CampaignFacts counter={counter} />}
    />
  );
}

function CampaignFacts({ counter }: { counter: CampaignCounterHolder }) {
  const campaign = useHolderState(counter);
  if (!campaign) return null;
  const { text: dhikr, attendedUsers, targetCount, totalCount, level } = campaign;
  return (
    <section className={styles.card}>
      <h2 className={styles.title}>{markLatin(dhikr)}</h2>
      <div className={styles.facts}>
        <span className={styles.fact}>
          <Icon name="add_user" size={18} color="var(--accent-teal)" />
          {`${text("participates")} ${attendedUsers} ${text("nafar")}`}
        </span>
        <span className={styles.fact}>
          <Icon name="calculator" size={18} color="var(--accent-teal)" />
          {`${text("dhikr_count")} ${targetCount}`}
        </span>
      </div>
      <div className={styles.state}>
        <span>{text("total", totalCount)}</span>
        <span>{text("campaign_second_level", level)}</span>
      </div>
      <LevelBar campaign={campaign} />
    </section>
  );
}
