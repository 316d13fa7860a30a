import { text } from "../../../l10n/texts";
import { HelpTip } from "../../../ui/controls/help_tip";
import { HomeMenu } from "../../../ui/controls/home_menu";
import { shareTextAndFiles } from "../../../ui/feedback/share_text_and_files";
import { buildAppShareLink } from "../../../ui/media/app_share_link";
import { aboutCelebration } from "./about_celebration";

/** The menu of the charity's pages. Whichever is open, their first one is shared. */
export function CampaignMenu() {
  const share = () =>
    shareTextAndFiles({
      title: text("share_text"),
      body: text("share_text"),
      link: buildAppShareLink("charity"),
    });
  return <HomeMenu entries={[{ label: text("share"), icon: "share", onSelect: share }]} />;
}

/** With a word on what the campaign is. */
export const CampaignActions = () => (
  <>
    <HelpTip>{aboutCelebration}</HelpTip>
    <CampaignMenu />
  </>
);
