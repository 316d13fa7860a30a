import type { ReactNode } from "react";
import styles from "./settings_card.module.css";

/** A section of a settings screen. */
export const SettingsCard = ({ children }: { children: ReactNode }) => (
  <section className={styles.card}>{children}</section>
);
