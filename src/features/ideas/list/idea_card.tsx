import { pushScreenRoute } from "../../../core/navigation/navigation";
import { text } from "../../../l10n/texts";
import { Icon } from "../../../ui/controls/icon";
import { markLatin } from "../../../ui/controls/mark_latin";
import { TapCard } from "../../../ui/controls/tap_card";
import { Text } from "../../../ui/controls/text";
import type { Idea } from "../records/idea";
import styles from "./idea_card.module.css";

/** An idea in a list, which opens its page. */
export const IdeaCard = ({ idea, walks }: { idea: Idea; walks?: boolean }) => (
  <TapCard
    label={idea.title}
    padding="18px"
    onPress={() => pushScreenRoute("IdeaDetailsScreen", { id: idea.id, walks })}
  >
    <div className={styles.content}>
      <div className={styles.head}>
        <IdeaNumber id={idea.id} />
        <IdeaCategory idea={idea} />
      </div>
      <Text weight={700} color="title" lines={2}>
        {idea.title}
      </Text>
      <Text size={11} lines={2}>
        {idea.description ?? text("no_description")}
      </Text>
      <span className={styles.details}>
        {text("details")}
        <Icon name="arrow_left" size={12} />
      </span>
    </div>
  </TapCard>
);

export const IdeaNumber = ({ id }: { id: number }) => (
  <span className={styles.number}>
    <Icon name="lamp" size={16} />
    {`${text("ideas")} ${id}`}
  </span>
);

export const IdeaCategory = ({ idea }: { idea: Idea }) => (
  <span className={styles.category}>
    <Icon name="folder" size={16} />
    <span className={styles.name}>{markLatin(idea.category ?? text("no_category_found"))}</span>
  </span>
);
