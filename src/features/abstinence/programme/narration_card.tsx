import { useRef, useState } from "react";
import { text } from "../../../l10n/texts";
import { Chevron } from "../../../ui/controls/chevron";
import { Heading } from "../../../ui/controls/heading";
import { Pressable } from "../../../ui/controls/pressable";
import { useIsCut } from "../../../ui/controls/use_is_cut";
import pageStyles from "../abstinence.module.css";
import styles from "./programme_screen.module.css";

/** A longer text is cut after some lines until the user opens it. */
const longestWhole = 300;

/** What is related about a sin. */
export function NarrationCard({ children }: { children: string }) {
  const [isOpen, setOpen] = useState(false);
  const paragraph = useRef<HTMLParagraphElement>(null);
  const isCut = useIsCut(paragraph);
  const isLong = children.length > longestWhole;
  return (
    <section className={pageStyles.card}>
      <Heading icon="folder">{text("narration_of_sin")}</Heading>
      <p ref={paragraph} className={styles.narration} data-cut={(isLong && !isOpen) || undefined}>
        {children}
      </p>
      {(isCut || isOpen) && (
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
