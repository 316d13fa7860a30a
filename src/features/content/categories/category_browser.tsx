import { useState } from "react";
import type { RequestHolder } from "../../../core/state/request_holder";
import { text } from "../../../l10n/texts";
import { ChipPath } from "../../../ui/controls/chip_path";
import { EmptyView } from "../../../ui/feedback/empty_view";
import { LoadedView } from "../../../ui/feedback/loaded_view";
import { Placeholder } from "../../../ui/lists/placeholder";
import { Repeat } from "../../../ui/lists/repeat";
import { useBackGuard } from "../../../ui/screen/route_context";
import type { ContentCategory } from "../records/content_category";
import styles from "./category_browser.module.css";
import { CategoryTile } from "./category_tile";

interface CategoryBrowserProps {
  categories: RequestHolder<ContentCategory[]>;
  /** Gets a category without others in it, or one whose contents the user wants all of. */
  onOpen: (category: ContentCategory) => unknown;
  /** Whether the user sees it: only then does the system's back lead a level up. */
  active?: boolean;
}

/** A tree of categories, walked level by level. */
export function CategoryBrowser({ categories, onOpen, active = true }: CategoryBrowserProps) {
  return (
    <LoadedView
      holder={categories}
      placeholder={
        <Repeat count={9} columns={3} gap={10} inset={22}>
          <Placeholder shape="iconCard" />
        </Repeat>
      }
    >
      {(top) =>
        top.length === 0 ? (
          <EmptyView message={text("no_category_found_content")} />
        ) : (
          <CategoryLevels top={top} onOpen={onOpen} active={active} />
        )
      }
    </LoadedView>
  );
}

interface CategoryLevelsProps {
  top: readonly ContentCategory[];
  onOpen: (category: ContentCategory) => unknown;
  active: boolean;
}

function CategoryLevels({ top, onOpen, active }: CategoryLevelsProps) {
  /** From the top down to the open one. */
  const [path, setPath] = useState<readonly ContentCategory[]>([]);
  const open = path.at(-1);
  useBackGuard(active && open !== undefined, () => setPath(path.slice(0, -1)));

  const root = { id: 0, label: text("all") };
  return (
    <div className={styles.page}>
      <ChipPath
        steps={[root, ...path.map(({ id, name }) => ({ id, label: name }))]}
        selected={open?.id ?? root.id}
        onSelect={(id) => setPath(path.slice(0, path.findIndex((step) => step.id === id) + 1))}
      />
      <ul className={styles.tiles}>
        {open && (
          <li>
            <CategoryTile name={text("all")} onPress={() => onOpen(open)} />
          </li>
        )}
        {(open?.children ?? top).map((category) => (
          <li key={category.id}>
            <CategoryTile
              name={category.name}
              isChosen={category.isChosen}
              onPress={() => (category.children.length > 0 ? setPath([...path, category]) : onOpen(category))}
            />
          </li>
        ))}
      </ul>
    </div>
  );
}
