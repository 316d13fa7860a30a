import { text } from "../../../l10n/texts";
import { Icon } from "../../../ui/controls/icon";
import { Pressable } from "../../../ui/controls/pressable";
import { Strip } from "../../../ui/lists/strip";
import { type ContentKind, contentKinds } from "../records/content_kind";
import styles from "./kind_chips.module.css";

/** The way from the list of all contents to those of one kind. */
export function KindChips({ onSelect }: { onSelect: (kind: ContentKind | undefined) => unknown }) {
  return (
    <nav>
      <Strip gap={8} room={7}>
        <li>
          <Pressable className={styles.chip} aria-current="page" onPress={() => onSelect(undefined)}>
            <Icon name="star" size={16} color="var(--accent-teal)" />
            {text("all")}
          </Pressable>
        </li>
        {contentKinds.map((kind) => (
          <li key={kind.id}>
            <Pressable className={styles.chip} onPress={() => onSelect(kind)}>
              <Icon name={kind.icon} size={16} color={kind.color} />
              {text(kind.name)}
            </Pressable>
          </li>
        ))}
      </Strip>
    </nav>
  );
}
