import { Repeat } from "../../../ui/lists/repeat";
import { Skeleton } from "../../../ui/lists/skeleton";
import type { SearchSection } from "../records/search_section";
import styles from "./result_block.module.css";
import { SectionCard } from "./section_card";

/** Keeps the place of a section that is still being searched. */
export function ResultBlockPlaceholder({ section }: { section: SearchSection }) {
  return (
    <SectionCard section={section}>
      <div className={styles.hits}>
        <Repeat count={3} gap={10}>
          <Skeleton height={50} radius={12} />
        </Repeat>
      </div>
    </SectionCard>
  );
}
