import type { ReactNode } from "react";
import { text } from "../../../l10n/texts";
import { Icon, type IconName } from "../../../ui/controls/icon";
import { markLatin } from "../../../ui/controls/mark_latin";
import { TapCard } from "../../../ui/controls/tap_card";
import { CheckBox } from "../../../ui/inputs/check_box";
import { Skeleton } from "../../../ui/lists/skeleton";
import { LevelBar } from "../counter/level_bar";
import { type CampaignSummary, isCampaignEnded } from "../records/campaign";
import styles from "./campaign_card.module.css";

interface CampaignCardProps {
  campaign: CampaignSummary;
  onPress?: () => unknown;
  /** Draws the mark of a selection. */
  isPicked?: boolean;
  /** At the end of the title's line, outside of a selection. */
  corner?: ReactNode;
  /** What is said about the campaign, above its bar. */
  children: ReactNode;
  below?: ReactNode;
}

/** What the cards of all lists have in common. */
export function CampaignCard({ campaign, onPress, isPicked, corner, children, below }: CampaignCardProps) {
  const isOver = isCampaignEnded(campaign) || campaign.isDeleted;
  return (
    <TapCard
      label={campaign.text}
      padding="16px 18px"
      background={isOver ? "var(--soft-fill)" : undefined}
      onPress={onPress}
    >
      <div className={styles.card}>
        <div className={styles.line}>
          <h3 className={styles.title}>{markLatin(campaign.text)}</h3>
          {campaign.isChosen && (
            <span className={styles.top}>
              {text("top")}
              <Icon name="save" size={12} />
            </span>
          )}
          {isPicked === undefined ? corner : <CheckBox checked={isPicked} />}
        </div>
        {children}
        <LevelBar campaign={campaign} track={isOver ? "var(--card-surface)" : undefined} />
        {below}
      </div>
    </TapCard>
  );
}

/** Facts side by side, or at both ends of the line. */
export const Line = ({ children }: { children: ReactNode }) => <div className={styles.line}>{children}</div>;

export const Fact = ({ icon, children }: { icon: IconName; children: ReactNode }) => (
  <span className={styles.fact}>
    <Icon name={icon} size={16} color="var(--accent-teal)" />
    <span>{children}</span>
  </span>
);

/** What became of a campaign. */
export const Outcome = ({ icon, children }: { icon: IconName; children: ReactNode }) => (
  <span className={styles.outcome}>
    <Icon name={icon} size={15} />
    {children}
  </span>
);

export const Strong = ({ children }: { children: ReactNode }) => (
  <strong className={styles.strong}>{children}</strong>
);

export const CampaignCardPlaceholder = () => (
  <div className={`${styles.placeholder} ${styles.card}`}>
    <Skeleton lines={1} width={180} />
    <Skeleton lines={1} width={220} fontSize={12} />
    <Skeleton lines={1} width={120} fontSize={12} />
    <Skeleton height={12} radius={10} />
  </div>
);
