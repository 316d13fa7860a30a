import type { ReactNode } from "react";
import { TapCard } from "../../../ui/controls/tap_card";
import { MarkStar } from "../marks/mark_star";
import type { QuranMark } from "../marks/quran_marks";
import styles from "./list_row.module.css";

interface ListRowProps {
  title: string;
  detail: string;
  /** What its star stands for. */
  mark: QuranMark;
  onPress: () => unknown;
  /** Its number in the list, in a box at the start. */
  position?: number;
  /** After the detail. */
  badge?: ReactNode;
  /** After the star. */
  action?: ReactNode;
}

/** A place or a verse of the Quran that can be opened and marked. */
export const ListRow = ({ title, detail, mark, onPress, position, badge, action }: ListRowProps) => (
  <TapCard label={title} radius={15} onPress={onPress}>
    <div className={styles.row}>
      {position !== undefined && <span className={styles.position}>{position}</span>}
      <div className={styles.text}>
        <p className={styles.title}>{title}</p>
        <div className={styles.more}>
          <p className={styles.detail}>{detail}</p>
          {badge}
        </div>
      </div>
      <div className={styles.actions}>
        <MarkStar {...mark} />
        {action}
      </div>
    </div>
  </TapCard>
);
