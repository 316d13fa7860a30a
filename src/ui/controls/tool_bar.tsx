import type { ReactNode } from "react";
import { StackedCard } from "./stacked_card";
import styles from "./tool_bar.module.css";

/** The `ToolButton`s at the foot of a page, for what it shows. */
export const ToolBar = ({ children }: { children: ReactNode }) => (
  <div className={styles.bar}>
    <StackedCard>{children}</StackedCard>
  </div>
);
