import { useState } from "react";
import { text } from "../../../l10n/texts";
import { Chevron } from "../../../ui/controls/chevron";
import { Icon } from "../../../ui/controls/icon";
import { Pressable } from "../../../ui/controls/pressable";
import pageStyles from "../abstinence.module.css";
import styles from "./programme_screen.module.css";

/** A longer text is cut until the user opens it. */
const longestWhole = 300;

/** What is related about a sin. */
export function NarrationCard({ children }: { children: string }) {
  const [isOpen, setOpen] = useState(false);
  const isLong = children.length > longestWhole;
  return (
    <section className={pageStyles.card}>
      <h2 className={styles.title}>
        <Icon name="folder" size={20} color="var(--accent-teal)" />
        {text("narration_of_sin")}
      </h2>
      <p className={styles.narration} data-cut={(isLong && !isOpen) || undefined}>
        {children}
      </p>
      {isLong && (
        <Pressable
          className={styles.more}
          radius={15}
          aria-expanded={isOpen}
          onPress={() => setOpen(!isOpen)}
        >
          {text(isOpen ? "close" : "see_all")}
          <Chevron open={isOpen} size={14} color="currentColor" />
        </Pressable>
      )}
    </section>
  );
}
