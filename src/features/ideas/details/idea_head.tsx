import { markLatin } from "../../../ui/controls/mark_latin";
import { Text } from "../../../ui/controls/text";
import { Avatar } from "../../../ui/media/avatar";
import { IdeaCategory, IdeaNumber } from "../list/idea_card";
import { IdeaStatus } from "../own/idea_status";
import type { Idea } from "../records/idea";
import styles from "./idea_head.module.css";

interface IdeaHeadProps {
  idea: Idea;
  showsStatus?: boolean;
}

/** What an idea is called, whose it is and what it is about. */
export const IdeaHead = ({ idea, showsStatus }: IdeaHeadProps) => (
  <section className={styles.card}>
    <div className={styles.row}>
      <IdeaNumber id={idea.id} />
      {showsStatus && <IdeaStatus status={idea.status} />}
      {idea.creator && (
        <span className={styles.creator}>
          <Avatar src={idea.creator.avatar} size={20} />
          <span className={styles.name}>{markLatin(idea.creator.name)}</span>
        </span>
      )}
    </div>
    <Text as="h1" size={14} weight={700} color="title">
      {idea.title}
    </Text>
    <IdeaCategory idea={idea} />
  </section>
);
