import { useState } from "react";
import { FoldingGroup } from "../../../ui/lists/folding_group";
import { Row } from "../../../ui/lists/row";
import type { CourseSession } from "../records/course";
import { TopicRow } from "../topic_row";

/** A session of a course, with the topics that it treats. */
export function SessionGroup({ session: { title, topics } }: { session: CourseSession }) {
  const [isOpen, setOpen] = useState(false);
  if (topics.length === 0) {
    return (
      <Row icon="document_2" iconColor="var(--accent-teal)" title={title} arrow={false} padding="18px 16px" />
    );
  }
  return (
    <FoldingGroup icon="document_2" title={title} open={isOpen} onToggle={() => setOpen(!isOpen)}>
      {() =>
        topics.map(({ id, title, description }, place) => (
          <TopicRow key={id} title={`${place + 1}. ${title}`} description={description} />
        ))
      }
    </FoldingGroup>
  );
}
