import type { ReactNode } from "react";
import styles from "./filled_grid.module.css";

interface FilledGridProps<Item> {
  items: readonly Item[];
  itemKey: (item: Item, index: number) => string | number;
  renderItem: (item: Item, index: number) => ReactNode;
  columns?: number;
}

/** A grid of square tiles without a gap at its end: the tiles of a short last row are larger and fill its width. */
export function FilledGrid<Item>({ items, itemKey, renderItem, columns = 3 }: FilledGridProps<Item>) {
  const rest = items.length % columns;
  // Both tile sizes are whole numbers of the cells that the grid is cut into.
  const cells = columns * Math.max(rest, 1);
  return (
    <div className={styles.grid} style={{ gridTemplateColumns: `repeat(${cells}, minmax(0, 1fr))` }}>
      {items.map((item, index) => {
        const span = cells / (index < items.length - rest ? columns : rest);
        return (
          <div key={itemKey(item, index)} className={styles.tile} style={{ gridColumn: `span ${span}` }}>
            {renderItem(item, index)}
          </div>
        );
      })}
    </div>
  );
}
