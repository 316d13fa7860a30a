import { type ReactNode, useState } from "react";
import { text } from "../../../l10n/texts";
import { Chevron } from "../../../ui/controls/chevron";
import { Collapse } from "../../../ui/controls/collapse";
import { Icon } from "../../../ui/controls/icon";
import { TapCard } from "../../../ui/controls/tap_card";
import type { VerseGroup } from "../records/found_verse";
import { quranLocationTitle } from "../records/quran_location";
import styles from "./verse_group_card.module.css";

interface VerseGroupCardProps<Verse> {
  group: VerseGroup<Verse>;
  renderVerse: (verse: Verse, group: VerseGroup<Verse>) => ReactNode;
  /** Beside the arrow, such as a star. */
  action?: ReactNode;
}

/** The found verses of a place, behind its name. */
export function VerseGroupCard<Verse>({ group, renderVerse, action }: VerseGroupCardProps<Verse>) {
  const [isOpen, setOpen] = useState(false);
  const [hasOpened, setOpened] = useState(false);
  const title = quranLocationTitle(group, group.suraName);
  const toggle = () => {
    setOpen(!isOpen);
    setOpened(true);
  };
  return (
    <section>
      <TapCard label={title} expanded={isOpen} onPress={toggle}>
        <div className={styles.head}>
          <Icon name="folder" size={22} color="var(--accent-teal)" />
          <h3 className={styles.title}>{title}</h3>
          <span className={styles.count}>{text("verse_number", group.verses.length)}</span>
          <span className={styles.end}>
            {action}
            <Chevron open={isOpen} size={18} />
          </span>
        </div>
      </TapCard>
      <Collapse open={isOpen} duration={300}>
        {hasOpened && (
          <div className={styles.verses}>{group.verses.map((verse) => renderVerse(verse, group))}</div>
        )}
      </Collapse>
    </section>
  );
}
