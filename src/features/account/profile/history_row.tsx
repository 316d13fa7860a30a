import type { ScreenTaking } from "../../../core/navigation/navigator";
import { text } from "../../../l10n/texts";
import type { IconName } from "../../../ui/controls/icon";
import { runIfLoggedIn } from "../../../ui/feedback/run_if_logged_in";
import { Row } from "../../../ui/lists/row";
import { openTarget } from "../../../ui/screen/open_target";

interface HistoryRowProps {
  icon: IconName;
  title: string;
  /** The route name of another feature's screen. */
  screen: ScreenTaking;
  needsAccount?: boolean;
}

/** Leads from the profile to what the user has done elsewhere in the app. */
export function HistoryRow({ icon, title, screen, needsAccount }: HistoryRowProps) {
  const open = () => openTarget({ screen });
  return (
    <Row
      icon={icon}
      iconColor="var(--accent-teal)"
      title={title}
      trailing={text("more")}
      padding="23px 22px"
      onPress={needsAccount ? () => runIfLoggedIn(async () => open()) : open}
    />
  );
}
