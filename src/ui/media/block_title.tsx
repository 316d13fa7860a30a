import { markLatin } from "../controls/mark_latin";
import styles from "./block_title.module.css";

/** Stands above the pictures, sounds or videos of a text. */
export const BlockTitle = ({ children }: { children: string | undefined }) =>
  children?.trim() ? <p className={styles.title}>{markLatin(children)}</p> : null;
