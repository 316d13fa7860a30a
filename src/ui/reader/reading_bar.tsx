import { text } from "../../l10n/texts";
import { IconButton } from "../controls/icon_button";
import { Pressable } from "../controls/pressable";
import { useHolderState } from "../screen/use_holder";
import styles from "./reading_bar.module.css";
import type { ReadingHolder } from "./reading_holder";
import { showAutoScrollSettingsSheet } from "./show_auto_scroll_settings_sheet";

interface ReadingBarProps {
  reading: ReadingHolder;
  /** For a text in pages, be it only one. */
  hasPages: boolean;
  /** Turning back leaves a text that moves by itself moving. */
  scrollsOnBackwards?: boolean;
}

/** Under a text: its pages, and what makes it scroll by itself. */
export function ReadingBar({ reading, hasPages, scrollsOnBackwards }: ReadingBarProps) {
  const { page, autoScrolls } = useHolderState(reading);
  const autoScroll = (
    <span className={styles.middle}>
      <Pressable
        className={styles.button}
        radius={10}
        aria-haspopup="dialog"
        onPress={() => showAutoScrollSettingsSheet(reading)}
      >
        {hasPages ? `${text("page")}${page + 1}/${reading.pageCount}` : text("auto_scroll")}
      </Pressable>
      <IconButton
        icon={autoScrolls ? "pause_circle" : "play_circle_2"}
        label={text("auto_scroll")}
        size={22}
        color="var(--accent-text)"
        aria-pressed={autoScrolls}
        onPress={() => reading.toggleAutoScroll()}
      />
    </span>
  );
  if (!hasPages) return <div className={styles.bar}>{autoScroll}</div>;
  return (
    <div className={styles.bar}>
      <Pressable
        className={styles.button}
        radius={10}
        disabled={page === 0}
        onPress={() => {
          if (!scrollsOnBackwards) reading.stopAutoScroll();
          reading.goToPage(page - 1);
        }}
      >
        {text("previous")}
      </Pressable>
      {autoScroll}
      <Pressable
        className={styles.button}
        radius={10}
        disabled={page === reading.pageCount - 1}
        onPress={() => {
          reading.stopAutoScroll();
          reading.goToPage(page + 1);
        }}
      >
        {text("next")}
      </Pressable>
    </div>
  );
}
