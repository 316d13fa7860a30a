import type { ReactNode } from "react";
import styles from "./stacked_card.module.css";

/** A card with `ToolButton`s side by side, each as wide as the others. */
export function StackedCard({ children }: { children: ReactNode }) {
  return <div className={styles.card}>{children}</div>;
}
