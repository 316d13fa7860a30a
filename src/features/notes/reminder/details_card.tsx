import { type ReactNode, useState } from "react";
import { Chevron } from "../../../ui/controls/chevron";
import { Collapse } from "../../../ui/controls/collapse";
import { Icon, type IconName } from "../../../ui/controls/icon";
import { TapCard } from "../../../ui/controls/tap_card";
import { Text } from "../../../ui/controls/text";
import styles from "./details_card.module.css";

interface DetailsCardProps {
  title: string;
  /** Says why there is nothing in it. */
  note?: string;
  children: ReactNode;
}

/** A part of the details, which the user may close. */
export function DetailsCard({ title, note, children }: DetailsCardProps) {
  const [isOpen, setOpen] = useState(true);
  const heading = (
    <div className={styles.heading}>
      <Text as="h3" size={13} weight={700} color="title">
        {title}
      </Text>
      {note ? <Text color="muted">{note}</Text> : <Chevron open={isOpen} size={18} />}
    </div>
  );
  return (
    <section className={styles.card}>
      {note ? (
        heading
      ) : (
        <TapCard label={title} expanded={isOpen} onPress={() => setOpen(!isOpen)}>
          {heading}
        </TapCard>
      )}
      {!note && (
        <Collapse open={isOpen} inCard>
          <div className={styles.content}>{children}</div>
        </Collapse>
      )}
    </section>
  );
}

/** One thing that is known of it. */
export const Fact = ({ icon, label, children }: { icon: IconName; label: string; children: ReactNode }) => (
  <div className={styles.fact}>
    <span className={styles.label}>
      <Icon name={icon} size={20} color="var(--accent-teal)" />
      {label}
    </span>
    <span className={styles.value}>{children}</span>
  </div>
);
