import { Pressable } from "./pressable";
import styles from "./topic_tab.module.css";

interface TopicTabProps {
  label: string;
  selected: boolean;
  onPress: () => void;
}

/** One of a row of topics, marked by a short bar above it. */
export function TopicTab({ label, selected, onPress }: TopicTabProps) {
  return (
    <Pressable className={styles.tab} aria-pressed={selected} onPress={onPress}>
      <span className={styles.label}>{label}</span>
    </Pressable>
  );
}
