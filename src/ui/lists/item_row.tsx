import type { ReactNode } from "react";
import { markLatin } from "../controls/mark_latin";
import { TapCard } from "../controls/tap_card";
import styles from "./item_row.module.css";

interface ItemRowProps {
  title: string;
  titleSize?: number;
  /** A quiet line under the title. */
  detail?: string;
  /** After the detail. */
  badge?: ReactNode;
  /** Its number in the list, in a box at the start. */
  position?: number;
  /** Buttons at the end, such as a `StarButton`. */
  actions?: ReactNode;
  onPress: () => unknown;
}

/** A card of a list that opens something and may have buttons of its own. */
export const ItemRow = ({
  title,
  titleSize = 13,
  detail,
  badge,
  position,
  actions,
  onPress,
}: ItemRowProps) => (
  <TapCard label={title} radius={15} onPress={onPress}>
    <div className={styles.row}>
      {position !== undefined && <span className={styles.position}>{position}</span>}
      <div className={styles.text}>
        <p className={styles.title} style={{ fontSize: titleSize }}>
          {markLatin(title)}
        </p>
        {(detail || badge) && (
          <div className={styles.more}>
            <p className={styles.detail}>{detail}</p>
            {badge}
          </div>
        )}
      </div>
      <div className={styles.actions}>{actions}</div>
    </div>
  </TapCard>
);
