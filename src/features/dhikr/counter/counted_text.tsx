import { Icon } from "../../../ui/controls/icon";
import { markLatin } from "../../../ui/controls/mark_latin";
import styles from "./counted_text.module.css";

/** A text of more letters takes the smaller font. */
const shortText = 60;

interface CountedTextProps {
  /** How many at most. */
  lines?: number;
  children?: string;
}

/** What a counter counts. */
export const CountedText = ({ lines = 4, children = "" }: CountedTextProps) => (
  <p className={styles.counted}>
    <Icon name="layer" size={24} />
    <span className={styles.text} style={{ WebkitLineClamp: lines }} data-long={children.length > shortText}>
      {markLatin(children)}
    </span>
    <Icon name="layer" size={24} />
  </p>
);
