import type { Key, ReactNode } from "react";
import styles from "./masonry.module.css";

interface MasonryProps<Item> {
  items: readonly Item[];
  itemKey: (item: Item, index: number) => Key;
  renderItem: (item: Item, index: number) => ReactNode;
  /** Width divided by height, where it is known before the picture has come. */
  ratio?: (item: Item) => number;
  columns?: number;
}

/** Items of different heights in columns without gaps; each next one goes where the column is shortest. */
export function Masonry<Item>({
  items,
  itemKey,
  renderItem,
  ratio = () => 1,
  columns = 2,
}: MasonryProps<Item>) {
  const filled = Array.from({ length: columns }, () => ({ height: 0, cells: [] as ReactNode[] }));
  items.forEach((item, index) => {
    const shortest = filled.reduce((least, column) => (column.height < least.height ? column : least));
    shortest.height += 1 / ratio(item);
    shortest.cells.push(<div key={itemKey(item, index)}>{renderItem(item, index)}</div>);
  });
  return (
    <div className={styles.columns}>
      {filled.map(({ cells }, column) => (
        <div key={column} className={styles.column}>
          {cells}
        </div>
      ))}
    </div>
  );
}
