import type { ReactNode } from "react";
import { text } from "../../l10n/texts";
import { GradientButton } from "../controls/gradient_button";
import { Icon, type IconName } from "../controls/icon";
import { useRoute } from "../screen/route_context";
import { DialogButton } from "./dialog_button";
import { DialogCard } from "./dialog_card";
import styles from "./titled_dialog.module.css";

interface TitledDialogProps {
  children: ReactNode;
  actionLabel: string;
  /** Runs once at a time and closes the dialog only when it does so itself. */
  onAction: () => unknown;
  /** The action's request still runs, which only a dialog without a second button shows. */
  busy?: boolean;
  title?: string;
  /** null for none. */
  icon?: IconName | null;
  /** Puts a cancel button beside the action. */
  cancellable?: boolean;
  /** For a dialog without a heading; its title is then only read out. */
  hideHeader?: boolean;
}

/** A card with a heading, whatever it holds, and a button or two. */
export function TitledDialog({
  children,
  actionLabel,
  onAction,
  busy,
  title,
  icon = "folder",
  cancellable,
  hideHeader,
}: TitledDialogProps) {
  const dialog = useRoute();
  const foot = cancellable ? (
    <div className={styles.buttons}>
      <DialogButton
        label={text("cancel_1")}
        fontSize={12}
        fill="var(--cancel-gradient)"
        onPress={() => dialog.close()}
      />
      <DialogButton label={actionLabel} fontSize={12} fill="var(--teal-gradient)" onPress={onAction} />
    </div>
  ) : (
    <GradientButton label={actionLabel} height={65} margin={0} busy={busy} onPress={onAction} />
  );
  return (
    <DialogCard label={title} foot={foot}>
      {!hideHeader && (
        <div className={styles.header}>
          {icon && <Icon name={icon} size={20} color="var(--accent-teal)" />}
          <h2 className={styles.title}>{title}</h2>
        </div>
      )}
      <div className={styles.body}>{children}</div>
    </DialogCard>
  );
}
