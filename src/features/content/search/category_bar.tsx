import { pushScreenRoute } from "../../../core/navigation/navigation";
import { text } from "../../../l10n/texts";
import { IconButton } from "../../../ui/controls/icon_button";
import { Row } from "../../../ui/lists/row";
import type { ContentCategory } from "../records/content_category";
import type { ContentKind } from "../records/content_kind";
import styles from "./category_bar.module.css";

interface CategoryBarProps {
  kind?: ContentKind;
  category?: ContentCategory;
  onChange: (category: ContentCategory | undefined) => void;
}

/** Says in which category is searched, and lets the user choose another or none. */
export function CategoryBar({ kind, category, onChange }: CategoryBarProps) {
  const choose = async () => {
    const chosen = await pushScreenRoute("CategoryPickerScreen", { kind });
    if (chosen) onChange(chosen);
  };
  return (
    <div className={styles.bar}>
      <Row
        title={text("categories")}
        icon="folder"
        iconColor="var(--accent-teal)"
        trailing={category?.name ?? text("select")}
        arrow={!category}
        padding="10px 16px"
        onPress={choose}
      />
      {category && (
        <IconButton
          icon="cross_circle"
          size={24}
          label={text("clear_all")}
          onPress={() => onChange(undefined)}
        />
      )}
    </div>
  );
}
