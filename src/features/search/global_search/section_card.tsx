import { type ReactNode, useState } from "react";
import { Chevron } from "../../../ui/controls/chevron";
import { Collapse } from "../../../ui/controls/collapse";
import { Icon } from "../../../ui/controls/icon";
import { Pressable } from "../../../ui/controls/pressable";
import { type SearchSection, titlesOf } from "../records/search_section";
import styles from "./section_card.module.css";

interface SectionCardProps {
  section: SearchSection;
  onClose?: () => void;
  children: ReactNode;
}

/** The card around what a section has found. Its head opens and closes it. */
export function SectionCard({ section, onClose, children }: SectionCardProps) {
  const [isOpen, setOpen] = useState(true);
  const toggle = () => {
    setOpen(!isOpen);
    if (isOpen) onClose?.();
  };
  const title = titlesOf(section).ofResults;
  return (
    <section className={styles.card} aria-label={title}>
      <Pressable className={styles.head} aria-expanded={isOpen} onPress={toggle}>
        <Icon name="search_2" size={22} color="var(--accent-teal)" />
        <h2 className={styles.title}>{title}</h2>
        <Chevron open={isOpen} />
      </Pressable>
      <Collapse open={isOpen} inCard>
        {children}
      </Collapse>
    </section>
  );
}
