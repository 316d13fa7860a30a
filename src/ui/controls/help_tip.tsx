import { useId } from "react";
import { text } from "../../l10n/texts";
import styles from "./help_tip.module.css";
import { IconButton } from "./icon_button";

/** A question mark that explains something when it is tapped. */
export function HelpTip({ children, color }: { children: string; color?: string }) {
  const id = useId();
  return (
    <>
      <IconButton icon="question" size={26} color={color} label={text("guide")} popoverTarget={id} />
      <span id={id} className={styles.tip} popover="auto" role="note">
        {children}
      </span>
    </>
  );
}
