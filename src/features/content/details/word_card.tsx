import { Icon } from "../../../ui/controls/icon";
import { Text } from "../../../ui/controls/text";
import styles from "./word_card.module.css";

/** Names what a page is about: a word of the dictionary, or the content that comments belong to. */
export const WordCard = ({ word }: { word: string }) => (
  <div className={styles.card}>
    <Icon name="document_4" size={25} color="var(--accent-teal)" />
    <Text size={14} weight={700} color="title" lines={3}>
      {word}
    </Text>
  </div>
);
