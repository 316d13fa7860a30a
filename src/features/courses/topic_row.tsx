import { type ReactNode, useState } from "react";
import { Chevron } from "../../ui/controls/chevron";
import { Collapse } from "../../ui/controls/collapse";
import { markLatin } from "../../ui/controls/mark_latin";
import { Pressable } from "../../ui/controls/pressable";
import styles from "./courses.module.css";
import ownStyles from "./topic_row.module.css";

interface TopicRowProps {
  title: string;
  /** Opens under the title. */
  description?: string;
  /** Stands before the title. */
  leading?: ReactNode;
}

/** What a session treats. */
export function TopicRow({ title, description, leading }: TopicRowProps) {
  const [isOpen, setOpen] = useState(false);
  const head = (
    <>
      {leading}
      <span className={ownStyles.title}>{markLatin(title)}</span>
    </>
  );
  if (!description) return <div className={`${ownStyles.topic} ${ownStyles.head}`}>{head}</div>;
  return (
    <div className={ownStyles.topic}>
      <Pressable
        className={ownStyles.head}
        radius={15}
        aria-expanded={isOpen}
        onPress={() => setOpen(!isOpen)}
      >
        {head}
        <Chevron open={isOpen} size={16} />
      </Pressable>
      <Collapse open={isOpen} duration={300} inCard>
        <p className={`${styles.long} ${ownStyles.description}`}>{markLatin(description)}</p>
      </Collapse>
    </div>
  );
}
