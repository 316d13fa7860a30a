import { type ReactNode, useState } from "react";
import { text } from "../../../l10n/texts";
import { FoldingGroup } from "../../../ui/lists/folding_group";
import type { VerseGroup } from "../records/found_verse";
import { quranLocationTitle } from "../records/quran_location";

interface VerseGroupCardProps<Verse> {
  group: VerseGroup<Verse>;
  renderVerse: (verse: Verse, group: VerseGroup<Verse>) => ReactNode;
  /** Beside the arrow, such as a star. */
  action?: ReactNode;
}

/** The found verses of a place, behind its name. */
export function VerseGroupCard<Verse>({ group, renderVerse, action }: VerseGroupCardProps<Verse>) {
  const [isOpen, setOpen] = useState(false);
  return (
    <FoldingGroup
      title={quranLocationTitle(group, group.suraName)}
      count={text("verse_number", group.verses.length)}
      open={isOpen}
      onToggle={() => setOpen(!isOpen)}
      action={action}
    >
      {() => group.verses.map((verse) => renderVerse(verse, group))}
    </FoldingGroup>
  );
}
