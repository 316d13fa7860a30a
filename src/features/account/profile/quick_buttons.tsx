import { text } from "../../../l10n/texts";
import { Badge } from "../../../ui/controls/badge";
import { ToolButton } from "../../../ui/controls/tool_button";
import { runIfLoggedIn } from "../../../ui/feedback/run_if_logged_in";
import { openTarget } from "../../../ui/screen/open_target";
import styles from "./quick_buttons.module.css";

interface QuickButtonsProps {
  unseenMessageCount: number;
  onOpenFavorites: () => void;
  onOpenIdentityForm: () => Promise<void>;
}

const look = {
  iconSize: 27,
  iconColor: "var(--accent-teal)",
  fontSize: 12,
  weight: 700,
  height: 100,
} as const;

/** The three things that the user needs most on his page. */
export function QuickButtons({ unseenMessageCount, onOpenFavorites, onOpenIdentityForm }: QuickButtonsProps) {
  return (
    <div className={styles.buttons}>
      <Badge count={unseenMessageCount} offset={[12, 12]}>
        <ToolButton
          {...look}
          icon="message"
          label={text("message_support")}
          onPress={() => runIfLoggedIn(async () => openTarget({ screen: "SupportTicketsPage" }))}
        />
      </Badge>
      <ToolButton
        {...look}
        icon="favorites"
        label={text("favorite")}
        onPress={() => runIfLoggedIn(async () => onOpenFavorites())}
      />
      <ToolButton
        {...look}
        icon="warranty"
        label={text("authentication")}
        onPress={() => runIfLoggedIn(onOpenIdentityForm)}
      />
    </div>
  );
}
