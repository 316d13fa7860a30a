import { Icon } from "../../../ui/controls/icon";
import { Text } from "../../../ui/controls/text";
import styles from "./word_card.module.css";

interface WordCardProps {
  word: string;
  /** It is the name of the whole page. */
  isTitle?: boolean;
}

/** Names what a page is about: a word of the dictionary, or the content that comments belong to. */
export const WordCard = ({ word, isTitle }: WordCardProps) => (
  <div className={styles.card}>
    <Icon name="document_4" size={25} color="var(--accent-teal)" />
    <Text as={isTitle ? "h1" : "p"} size={14} weight={700} color="title" lines={3}>
      {word}
    </Text>
  </div>
);
