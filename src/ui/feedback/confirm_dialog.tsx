import type { ReactNode } from "react";
import { text } from "../../l10n/first_texts";
import { GradientButton } from "../controls/gradient_button";
import { Icon, type IconName } from "../controls/icon";
import { useRoute } from "../screen/route_context";
import styles from "./confirm_dialog.module.css";
import { DialogButton } from "./dialog_button";
import { DialogCard } from "./dialog_card";

export interface ConfirmDialogProps {
  /** The question or message between header and buttons. */
  children: ReactNode;
  /** Runs once at a time and closes the dialog only when it does so itself. */
  onConfirm: () => unknown;
  /** Runs after the cancel button has closed the dialog. */
  onCancel?: () => void;
  title?: string;
  titleSize?: number;
  icon?: IconName;
  /** A picture of `assets/images` under the icon. */
  picture?: string;
  iconSize?: number;
  iconColor?: string;
  /** Between icon and title. */
  headerGap?: number;
  /** Icon and title side by side in place of one above the other. */
  inline?: boolean;
  confirmLabel?: string;
  cancelLabel?: string;
  /** One wide button and no cancel button. */
  singleButton?: boolean;
  scheme?: "green" | "red";
  bodyPadding?: string;
}

const schemes = {
  green: { icon: "var(--accent-teal)", button: "var(--teal-gradient)" },
  red: { icon: "#d84e5b", button: "var(--red-gradient)" },
};

/** The question that most dialogs of the app put. */
export function ConfirmDialog({
  children,
  onConfirm,
  onCancel,
  title,
  icon,
  picture,
  inline = false,
  titleSize = inline ? 15 : 17,
  iconSize = inline ? 20 : 70,
  scheme = "green",
  iconColor = schemes[scheme].icon,
  headerGap = inline ? 10 : 35,
  confirmLabel = text("yes"),
  cancelLabel = text("cancel"),
  singleButton,
  bodyPadding = `${icon ? 5 : 0}px 15px 30px`,
}: ConfirmDialogProps) {
  const dialog = useRoute();
  const cancel = () => {
    dialog.close();
    onCancel?.();
  };
  const foot = singleButton ? (
    <GradientButton label={confirmLabel} onPress={onConfirm} height={65} margin={0} />
  ) : (
    <div className={styles.buttons}>
      <DialogButton label={cancelLabel} fill="var(--cancel-gradient)" onPress={cancel} />
      <DialogButton label={confirmLabel} fill={schemes[scheme].button} onPress={onConfirm} />
    </div>
  );
  return (
    <DialogCard label={title} foot={foot}>
      {(icon || picture || title) && (
        <div className={inline ? styles.inline : styles.stacked} style={{ gap: `min(${headerGap}px, 5vh)` }}>
          {icon && <Icon name={icon} size={iconSize} color={iconColor} />}
          {picture && !inline && (
            <img src={`/images/${picture}.svg`} alt="" width={iconSize} height={iconSize} />
          )}
          {title && (
            <h2 className={styles.title} style={{ fontSize: titleSize }}>
              {title}
            </h2>
          )}
        </div>
      )}
      <div className={styles.body} style={{ padding: bodyPadding }}>
        {children}
      </div>
    </DialogCard>
  );
}
