import type { ReactNode } from "react";
import { Chevron } from "../../../ui/controls/chevron";
import { Collapse } from "../../../ui/controls/collapse";
import { Icon } from "../../../ui/controls/icon";
import { markLatin } from "../../../ui/controls/mark_latin";
import { Pressable } from "../../../ui/controls/pressable";
import styles from "./counter_panel.module.css";

interface CounterPanelProps {
  title: string;
  /** What is counted now. */
  chosen: string;
  isOpen: boolean;
  onToggle: () => void;
  children: ReactNode;
}

/** The panel over a counter in which something else to count is chosen. */
export const CounterPanel = ({ title, chosen, isOpen, onToggle, children }: CounterPanelProps) => (
  <section className={styles.panel}>
    <Pressable className={styles.header} aria-expanded={isOpen} onPress={onToggle}>
      <Icon name="folder" size={22} color="var(--accent-teal)" />
      <span className={styles.title}>{title}</span>
      <span className={styles.chosen}>{markLatin(chosen)}</span>
      <Chevron open={isOpen} size={20} />
    </Pressable>
    <Collapse open={isOpen}>
      <div className={styles.body}>{children}</div>
    </Collapse>
  </section>
);
