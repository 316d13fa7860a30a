import { Icon } from "../../../ui/controls/icon";
import { markLatin } from "../../../ui/controls/mark_latin";
import styles from "./counted_text.module.css";

/** A text of more letters takes the smaller font. */
const shortText = 60;

interface CountedTextProps {
  /** How many at most. Without it the text is there to its end, and scrolls where it has no room. */
  lines?: number;
  children?: string;
}

/** What a counter counts. */
export const CountedText = ({ lines, children = "" }: CountedTextProps) => (
  <p
    className={styles.counted}
    data-long={children.length > shortText || undefined}
    data-whole={lines === undefined || undefined}
  >
    <Icon name="layer" size={24} />
    <span
      className={styles.text}
      style={{ WebkitLineClamp: lines }}
      tabIndex={lines === undefined ? 0 : undefined}
    >
      {markLatin(children)}
    </span>
    <Icon name="layer" size={24} />
  </p>
);
