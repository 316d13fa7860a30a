import { Icon } from "../../../ui/controls/icon";
import { Text } from "../../../ui/controls/text";
import styles from "./nothing_searched.module.css";

/** Stands in the place of the results before the first search, and says what can be done. */
export const NothingSearched = () => (
  <div className={styles.note}>
    <Icon name="search_2" size={50} color="var(--accent-teal)" />
    <Text size={14} weight={700} color="title">
      چیزی جستجو نکرده‌اید
    </Text>
    <Text align="center">برای جستجوی دقیق‌تر می‌توانید از فیلتر استفاده کنید.</Text>
  </div>
);
