import { useId } from "react";
import { text } from "../../l10n/texts";
import styles from "./help_tip.module.css";
import { Icon } from "./icon";

/** A question mark that explains something when it is tapped. */
export function HelpTip({ children, color = "var(--icon-grey)" }: { children: string; color?: string }) {
  const id = useId();
  return (
    <span className={styles.place}>
      <button type="button" className={styles.button} popoverTarget={id} aria-label={text("guide")}>
        <Icon name="question" color={color} />
      </button>
      <span id={id} className={styles.tip} popover="auto" role="note">
        {children}
      </span>
    </span>
  );
}
