import { VirtualRows, type VirtualRowsProps } from "./virtual_rows";

export type { ListHandle } from "./virtual_rows";

type ListProps<Item> = Omit<VirtualRowsProps<Item>, "onNearEnd">;

/**
 * The scrolling list of a screen, as high as the space it is given; however long, it draws only what is in view.
 * Without items it shows neither header nor footer.
 */
export function List<Item>({ header, footer, ...rows }: ListProps<Item>) {
  const hasItems = rows.items.length > 0;
  return <VirtualRows {...rows} header={hasItems && header} footer={hasItems && footer} />;
}
