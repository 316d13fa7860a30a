import { useState } from "react";
import { text } from "../../../l10n/texts";
import { Chevron } from "../../../ui/controls/chevron";
import { Collapse } from "../../../ui/controls/collapse";
import { Pressable } from "../../../ui/controls/pressable";
import { FoldingGroup } from "../../../ui/lists/folding_group";
import { Row } from "../../../ui/lists/row";
import styles from "../courses.module.css";
import type { CourseSession, CourseTopic } from "../records/course";
import ownStyles from "./session_group.module.css";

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
      {() => topics.map((topic, place) => <Topic key={topic.id} topic={topic} number={place + 1} />)}
    </FoldingGroup>
  );
}

function Topic({ topic: { title, description }, number }: { topic: CourseTopic; number: number }) {
  const [isOpen, setOpen] = useState(false);
  const shown = `${number}. ${title}`;
  return (
    <div className={ownStyles.topic}>
      {description ? (
        <>
          <Pressable
            className={ownStyles.head}
            radius={15}
            aria-expanded={isOpen}
            onPress={() => setOpen(!isOpen)}
          >
            {shown}
            <Chevron open={isOpen} size={16} />
          </Pressable>
          <Collapse open={isOpen} duration={300}>
            <p className={`${styles.long} ${ownStyles.description}`}>{description}</p>
          </Collapse>
        </>
      ) : (
        <div className={ownStyles.head}>{shown}</div>
      )}
    </div>
  );
}
