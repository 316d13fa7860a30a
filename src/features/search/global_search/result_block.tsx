import { useState } from "react";
import { pushScreenRoute } from "../../../core/navigation/navigation";
import { Collapse } from "../../../ui/controls/collapse";
import { LabelButton } from "../../../ui/controls/label_button";
import { Tabs } from "../../../ui/inputs/tabs";
import { HitRow } from "../hit_row/hit_row";
import type { SectionFilter } from "../records/search_filter";
import type { HitGroup, SearchHit } from "../records/search_hit";
import type { SearchSection } from "../records/search_section";
import styles from "./result_block.module.css";
import { SectionCard } from "./section_card";

interface ResultBlockProps {
  section: SearchSection;
  query: string;
  filter: SectionFilter | undefined;
  groups: readonly HitGroup[];
}

const shownAtFirst = 3;
const shownAtMost = 10;

/** The first things that a section has found, and the way to the rest. */
export function ResultBlock({ section, query, filter, groups }: ResultBlockProps) {
  const [selected, setSelected] = useState(0);
  const [showsMore, setShowsMore] = useState(false);
  const { hits, book } = groups[selected]!;
  return (
    <SectionCard section={section} onClose={() => setShowsMore(false)}>
      {book && (
        <Tabs
          look="strip"
          inset={20}
          selected={selected}
          onSelect={setSelected}
          tabs={groups.map(({ title = "" }) => ({ title }))}
        />
      )}
      <div className={styles.hits}>
        <Hits hits={hits.slice(0, shownAtFirst)} />
        {hits.length > shownAtFirst && (
          <>
            <Collapse open={showsMore} duration={200} inCard>
              <div className={styles.more}>
                <Hits hits={hits.slice(shownAtFirst, shownAtMost)} />
              </div>
            </Collapse>
            {!showsMore && (
              <LabelButton
                label="نمایش بیشتر"
                icon="arrow_down"
                iconSize={16}
                iconColor="var(--selection-blue)"
                color="var(--accent-text)"
                iconAtEnd
                onPress={() => setShowsMore(true)}
              />
            )}
            {showsMore && hits.length > shownAtMost && (
              <LabelButton
                label="نمایش همه"
                icon="arrow_left"
                iconSize={16}
                iconColor="var(--accent-teal)"
                color="var(--accent-teal)"
                iconAtEnd
                onPress={() => pushScreenRoute("SectionResultsScreen", { section, query, filter, book })}
              />
            )}
          </>
        )}
      </div>
    </SectionCard>
  );
}

const Hits = ({ hits }: { hits: readonly SearchHit[] }) =>
  hits.map((hit) => <HitRow key={hit.key} hit={hit} />);
