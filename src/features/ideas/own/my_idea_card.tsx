import type { ReactNode } from "react";
import { pushScreenRoute } from "../../../core/navigation/navigation";
import { text } from "../../../l10n/texts";
import { Icon, type IconName } from "../../../ui/controls/icon";
import { LabelButton } from "../../../ui/controls/label_button";
import { markLatin } from "../../../ui/controls/mark_latin";
import { TapCard } from "../../../ui/controls/tap_card";
import { Text } from "../../../ui/controls/text";
import type { OwnIdea } from "../records/own_idea";
import { IdeaStatus } from "./idea_status";
import styles from "./my_idea_card.module.css";

/** One of the user's ideas, which opens its page or its form. */
export function MyIdeaCard({ idea }: { idea: OwnIdea }) {
  return (
    <TapCard
      label={idea.title}
      padding="18px"
      onPress={() => pushScreenRoute("MyIdeaDetailsScreen", { id: idea.id })}
    >
      <div className={styles.content}>
        <Text size={14} weight={700} color="title" lines={2}>
          {idea.title}
        </Text>
        <div className={styles.facts}>
          <Fact icon="folder">{idea.category ?? text("no_category_found")}</Fact>
          <Fact icon="document_1">{`${text("point")}: ${idea.point}`}</Fact>
          {idea.age && <Fact icon="clock">{idea.age}</Fact>}
        </div>
        <Text lines={2}>{idea.description ?? text("no_description")}</Text>
        <div className={styles.foot}>
          <IdeaStatus status={idea.status} />
          <LabelButton
            label={text("edit_idea")}
            icon="edit_square"
            iconSize={18}
            iconColor="var(--accent-teal)"
            onPress={() => pushScreenRoute("EditIdeaScreen", idea)}
          />
        </div>
        {idea.remark && <Text color="var(--error-text)">{idea.remark}</Text>}
      </div>
    </TapCard>
  );
}

const Fact = ({ icon, children }: { icon: IconName; children: ReactNode }) => (
  <span className={styles.fact}>
    <Icon name={icon} size={15} color="var(--accent-teal)" />
    <span className={styles.name}>{markLatin(children)}</span>
  </span>
);
