import { Icon } from "../../../ui/controls/icon";
import { markLatin } from "../../../ui/controls/mark_latin";
import { Pressable } from "../../../ui/controls/pressable";
import styles from "./category_tile.module.css";

interface CategoryTileProps {
  name: string;
  /** Marks it as put forward by the editors. */
  isChosen?: boolean;
  onPress: () => unknown;
}

/** A folder of contents. */
export function CategoryTile({ name, isChosen, onPress }: CategoryTileProps) {
  return (
    <Pressable className={styles.tile} radius={20} onPress={onPress}>
      <span className={styles.folder}>
        <Icon name="folder_category" size={64} color="var(--accent-teal)" />
        {isChosen && (
          <span className={styles.star}>
            <Icon name="star" size={12} color="white" />
          </span>
        )}
      </span>
      <span className={styles.name}>{markLatin(name)}</span>
    </Pressable>
  );
}
