import type { ReactNode } from "react";
import { appNavigator } from "../../core/navigation/navigation";
import { text } from "../../l10n/first_texts";
import { IconButton } from "./icon_button";
import { markLatin } from "./mark_latin";
import styles from "./top_bar.module.css";

interface TopBarProps {
  /** A text, or what stands in its place. */
  title?: ReactNode;
  titleSize?: number;
  titleColor?: string;
  /** What stands at the start, in place of the back button; null for nothing. */
  leading?: ReactNode;
  /** Runs in place of closing the screen. */
  onBack?: () => void;
  actions?: ReactNode;
  background?: string;
}

/** In letters. A longer one is smaller. */
const longTitle = 24;

export function TopBar({
  title,
  titleSize,
  titleColor,
  leading = undefined,
  onBack,
  actions,
  background,
}: TopBarProps) {
  return (
    <header className={styles.bar} style={{ background }}>
      {leading === undefined ? <BackButton onPress={onBack} /> : leading}
      <div className={styles.title}>
        {typeof title === "string" ? (
          <h1
            className={styles.text}
            style={{ fontSize: titleSize ?? (title.length > longTitle ? 14 : 16), color: titleColor }}
          >
            {markLatin(title)}
          </h1>
        ) : (
          title
        )}
      </div>
      {actions}
    </header>
  );
}

/** Closes the screen like the system's back, unless it gets something else to do. */
export function BackButton({ onPress, color }: { onPress?: () => void; color?: string }) {
  return (
    <IconButton
      icon="back"
      label={text("back")}
      color={color}
      onPress={onPress ?? (() => appNavigator().back())}
    />
  );
}
