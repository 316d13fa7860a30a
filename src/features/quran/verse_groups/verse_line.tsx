import type { ReactNode } from "react";
import { pushScreenRoute } from "../../../core/navigation/navigation";
import { Icon, type IconName } from "../../../ui/controls/icon";
import { TapCard } from "../../../ui/controls/tap_card";
import { MarkStar } from "../marks/mark_star";
import type { FoundVerse } from "../records/found_verse";
import styles from "./verse_line.module.css";

interface VerseLineProps {
  verse: FoundVerse;
  icon: IconName;
  title: string;
  /** After the star. */
  action?: ReactNode;
}

/** A found verse. A tap opens it in the reader. */
export const VerseLine = ({ verse: { id, sura, number }, icon, title, action }: VerseLineProps) => (
  <TapCard
    label={title}
    radius={15}
    onPress={() => pushScreenRoute("QuranReaderScreen", { sura, verse: number })}
  >
    <div className={styles.line}>
      <Icon name={icon} size={18} color="var(--accent-teal)" />
      <span className={styles.title}>{title}</span>
      <MarkStar kind="verse" number={id} />
      {action}
    </div>
  </TapCard>
);
