import persianTexts from "emoji-picker-element/i18n/fa";
import Picker from "emoji-picker-element/picker";
import emojis from "emoji-picker-element-data/en/cldr-native/data.json?url";
import { useEffect, useEffectEvent, useRef } from "react";
import { currentLanguage } from "../../l10n/language";
import styles from "./emoji_panel.module.css";

export interface EmojiPanelProps {
  height: number;
  onPick: (emoji: string) => void;
}

/** All emojis by their kinds, with a search for their names. Its code and its data load when it is first opened. */
export function EmojiPanel({ height, onPick }: EmojiPanelProps) {
  const box = useRef<HTMLDivElement>(null);
  const pick = useEffectEvent(onPick);
  useEffect(() => {
    const picker = new Picker({
      dataSource: emojis,
      // The phone keeps the emojis under this name, and which of them its user takes most.
      locale: "fa",
      i18n: currentLanguage().code === "fa" ? persianTexts : undefined,
    });
    picker.addEventListener("emoji-click", ({ detail }) => {
      if (detail.unicode) pick(detail.unicode);
    });
    box.current!.append(picker);
    return () => picker.remove();
  }, []);
  return <div ref={box} className={styles.panel} style={{ height }} />;
}
