import { Icon } from "../../../ui/controls/icon";
import { markLatin } from "../../../ui/controls/mark_latin";
import { Pressable } from "../../../ui/controls/pressable";
import { Picture } from "../../../ui/media/picture";
import type { ContentKind } from "../records/content_kind";
import type { FavoriteFolder } from "../records/favorite_folder";
import styles from "./folder_card.module.css";

interface FolderCardProps {
  folder: FavoriteFolder;
  kind: ContentKind;
  onPress: () => void;
}

/** A folder with the first pictures in it. */
export function FolderCard({ folder: { name, contents }, kind, onPress }: FolderCardProps) {
  return (
    <Pressable className={styles.card} radius={20} aria-label={name} onPress={onPress}>
      <span className={styles.pictures} data-single={contents.length === 1 || undefined}>
        {contents.slice(0, 4).map(({ id, image }) => (
          <Picture key={id} src={image} ratio={1} radius={10} failure={<Icon name={kind.icon} size={30} />} />
        ))}
      </span>
      {name && (
        <span className={styles.caption}>
          <Icon name={kind.icon} size={16} color="var(--accent-teal)" />
          <span className={styles.name}>{markLatin(name)}</span>
        </span>
      )}
    </Pressable>
  );
}
