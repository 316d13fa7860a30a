import { pushScreenRoute } from "../../../core/navigation/navigation";
import { text } from "../../../l10n/texts";
import { Icon } from "../../../ui/controls/icon";
import { markLatin } from "../../../ui/controls/mark_latin";
import { TapCard } from "../../../ui/controls/tap_card";
import type { DoubtItem } from "../records/doubt";
import styles from "./doubt_card.module.css";

/** A question in a list, which opens its page. */
export const DoubtCard = ({ doubt }: { doubt: DoubtItem }) => (
  <TapCard
    label={doubt.question}
    padding="16px"
    onPress={() => pushScreenRoute("DoubtDetailsScreen", { id: doubt.id })}
  >
    <QuestionText doubt={doubt} />
  </TapCard>
);

/** The question on its own page and above the comments on it. */
export const QuestionCard = ({ doubt }: { doubt: DoubtItem }) => (
  <section className={styles.card}>
    <QuestionText doubt={doubt} isPage />
  </section>
);

const QuestionText = ({ doubt, isPage }: { doubt: DoubtItem; isPage?: boolean }) => {
  const { id, question, category, voice } = doubt;
  return (
    <div className={styles.content}>
      <div className={styles.head}>
        <span className={styles.number}>
          <Icon name="question" size={16} />
          {`${text("question_1")}${isPage ? " " : ""}${id}`}
        </span>
        <span className={styles.kind} style={{ background: voice ? "#31e7b6" : "#819bfc" }}>
          <Icon name={voice ? "music" : "document_2"} size={14} color="white" />
        </span>
        <span className={styles.category}>
          <Icon name="folder" size={16} />
          <span className={styles.categoryName}>{markLatin(category?.name ?? text("no_translate"))}</span>
        </span>
      </div>
      <p className={styles.question} style={{ fontSize: isPage ? 14 : undefined }}>
        {markLatin(question)}
      </p>
    </div>
  );
};
