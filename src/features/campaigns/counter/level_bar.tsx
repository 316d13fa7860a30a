import { text } from "../../../l10n/texts";
import { type LevelBarStyle, ProgressBar } from "../../../ui/media/progress_bar";
import { campaignProgress } from "../records/campaign";

/** From the first level on; the last one is that of all higher ones too. */
const levels: readonly LevelBarStyle[] = [
  { colors: ["#6d84e1", "#539ed7"] },
  { colors: ["#c36fe1", "#e221f3"] },
  { colors: ["#c36ee4", "#9424f5"], border: "#fedd3a" },
  { colors: ["#c36ee4", "#9424f5"], border: "#fedd3a", shines: true },
  { colors: ["#f3d650", "#f9b218"], border: "#fedd3a" },
  { colors: ["#f3d94a", "#fcb319"], border: "#fedd3a", shines: true },
];

interface LevelBarProps {
  campaign: Parameters<typeof campaignProgress>[0] & { readonly level: number };
  track?: string;
}

/** How far a campaign is, in the colours of its level. */
export const LevelBar = ({ campaign, track }: LevelBarProps) => (
  <ProgressBar
    label={text("campaign_second_level", campaign.level)}
    fraction={campaignProgress(campaign)}
    level={levels[Math.min(Math.max(campaign.level, 1), levels.length) - 1]}
    track={track}
  />
);
