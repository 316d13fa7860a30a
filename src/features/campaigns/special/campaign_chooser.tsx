import { formatCalendarDatePattern } from "../../../dates/format_calendar_date";
import { text } from "../../../l10n/texts";
import { GradientButton } from "../../../ui/controls/gradient_button";
import { Icon, type IconName } from "../../../ui/controls/icon";
import { Select } from "../../../ui/inputs/select";
import { RetryRow } from "../../../ui/lists/retry_row";
import { Skeleton } from "../../../ui/lists/skeleton";
import { useHolderState } from "../../../ui/screen/use_holder";
import { CounterPanel } from "../../dhikr";
import type { CampaignCounterHolder } from "../counter/campaign_counter_holder";
import type { CampaignDetails, SpecialCampaign } from "../records/campaign";
import styles from "./campaign_chooser.module.css";
import type { CampaignChooserHolder } from "./campaign_chooser_holder";

interface CampaignChooserProps {
  holder: CampaignChooserHolder;
  counter: CampaignCounterHolder;
  campaigns: readonly SpecialCampaign[];
}

/** The panel over the counter in which another special campaign is chosen. */
export function CampaignChooser({ holder, counter, campaigns }: CampaignChooserProps) {
  const { isOpen, pickedId, opening } = useHolderState(holder);
  const counted = useHolderState(counter);
  if (!counted) return null;
  const picked = opening.status === "success" ? opening.data : undefined;
  const shown = picked?.campaign ?? (opening.status === "initial" ? counted : undefined);
  const chosenId = pickedId ?? counted.id;
  const start = () => {
    if (picked) counter.show(picked);
    holder.setOpen(false);
  };
  return (
    <CounterPanel
      title={text("select_campaign")}
      chosen={(shown ?? counted).text}
      isOpen={isOpen}
      onToggle={() => holder.setOpen(!isOpen)}
    >
      <Select
        label={text("select_from_list")}
        options={campaigns.map(({ id, text: label }) => ({ value: id, label }))}
        value={chosenId}
        height={60}
        onChange={(id) => {
          if (id !== chosenId) void holder.pick(id);
        }}
      />
      {opening.status === "error" ? (
        <RetryRow message={opening.message} onRetry={() => holder.pick(chosenId)} />
      ) : (
        <Facts campaign={shown} />
      )}
      <GradientButton
        label={text("start_counter")}
        height={60}
        margin={0}
        disabled={!shown}
        onPress={start}
      />
    </CounterPanel>
  );
}

function Facts({ campaign }: { campaign: CampaignDetails | undefined }) {
  const facts: [icon: IconName, fact?: string][] = [
    ["add_user", campaign && text("campaign_participants", campaign.attendedUsers)],
    ["calculator", campaign && text("number_of_recitation", campaign.totalCount)],
  ];
  const end = campaign?.endDate && formatCalendarDatePattern(campaign.endDate, "yyyy/MM/dd");
  if (end || !campaign) facts.push(["calendar", end && `${text("end_date")} ${end}`]);
  return (
    <div className={styles.facts}>
      {facts.map(([icon, fact]) => (
        <span key={icon} className={styles.fact}>
          <Icon name={icon} size={15} color="var(--accent-teal)" />
          {fact ?? <Skeleton lines={1} width={75} fontSize={11} />}
        </span>
      ))}
    </div>
  );
}
