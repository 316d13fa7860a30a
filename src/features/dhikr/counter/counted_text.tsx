import { Icon } from "../../../ui/controls/icon";
import styles from "./counted_text.module.css";

/** A text of more letters takes the smaller font. */
const shortText = 60;

/** What a counter counts. */
export const CountedText = ({ children = "" }: { children?: string }) => (
  <p className={styles.counted}>
    <Icon name="layer" size={24} />
    <span className={styles.text} data-long={children.length > shortText}>
      {children}
    </span>
    <Icon name="layer" size={24} />
  </p>
);
