import { useState } from "react";
import { text } from "../../../l10n/texts";
import { FoldingGroup } from "../../../ui/lists/folding_group";
import { Row } from "../../../ui/lists/row";
import type { CourseSession } from "../records/course";
import { TopicRow } from "../topic_row";

/** A session of a course, with the topics that it treats. */
export function SessionGroup({ session: { title, topics } }: { session: CourseSession }) {
  const [isOpen, setOpen] = useState(false);
  if (topics.length === 0) {
    return (
      <Row icon="folder" iconColor="var(--accent-teal)" title={title} arrow={false} padding="18px 16px" />
    );
  }
  return (
    <FoldingGroup
      title={title}
      count={text("number_of_chapters", topics.length)}
      open={isOpen}
      onToggle={() => setOpen(!isOpen)}
    >
      {() =>
        topics.map(({ id, title, description }, place) => (
          <TopicRow key={id} title={`${place + 1}. ${title}`} description={description} />
        ))
      }
    </FoldingGroup>
  );
}
