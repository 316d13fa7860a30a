import { Icon } from "../../../ui/controls/icon";
import styles from "./lesson_disc.module.css";

/** Marks what can be read or heard on the phone. */
export const LessonDisc = ({ color }: { color: string }) => (
  <span className={styles.disc} style={{ background: color }}>
    <Icon name="document_2" size={16} />
  </span>
);
