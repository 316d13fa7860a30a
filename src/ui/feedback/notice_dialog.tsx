import { text } from "../../l10n/texts";
import { GradientButton } from "../controls/gradient_button";
import { Icon, type IconName } from "../controls/icon";
import { useBackGuard, useRoute } from "../screen/route_context";
import { DialogCard } from "./dialog_card";
import styles from "./notice_dialog.module.css";

interface NoticeDialogProps {
  message: string;
  title?: string;
  icon?: IconName;
  messageSize?: number;
  /** Whether the user may pass it by without the button. */
  allowBack?: boolean;
  /** What the button does; it closes the dialog when left out. */
  onUnderstood?: () => unknown;
}

/** Tells how something went. */
export function NoticeDialog({
  message,
  title = text("success_misssion"),
  icon = "tick_circle",
  messageSize = 12.5,
  allowBack = true,
  onUnderstood,
}: NoticeDialogProps) {
  const dialog = useRoute();
  useBackGuard(!allowBack, () => {});
  return (
    <DialogCard
      label={title}
      padding="32px 20px 0"
      foot={
        <GradientButton
          label={text("understood")}
          height={50}
          margin={0}
          onPress={onUnderstood ?? (() => dialog.close())}
        />
      }
    >
      <div className={styles.content}>
        <Icon name={icon} size={65} color="var(--accent-teal)" />
        <h2 className={styles.title}>{title}</h2>
        <p className={styles.message} style={{ fontSize: messageSize }}>
          {message}
        </p>
      </div>
    </DialogCard>
  );
}
