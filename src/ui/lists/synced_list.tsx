import { type ReactNode, useEffect, useRef } from "react";
import type { Notifier } from "../../core/state/notifier";
import { text } from "../../l10n/texts";
import { EmptyView } from "../feedback/empty_view";
import type { ListHandle } from "./list";
import { PagedList } from "./paged_list";
import { Placeholder } from "./placeholder";
import type { SortedItems } from "./sorted_items";

interface SyncedListProps<Item extends { readonly id: number }> {
  list: SortedItems<Item>;
  /** Of the sync that brings the newest items. */
  changes: Notifier<number>;
  label: string;
  renderItem: (item: Item) => ReactNode;
  empty?: ReactNode;
}

/** Cards whose newest ones lie on the phone. What a sync has brought shows at once, unless the user has scrolled on. */
export function SyncedList<Item extends { readonly id: number }>({
  list,
  changes,
  label,
  renderItem,
  empty = <EmptyView message={text("noResultFound")} />,
}: SyncedListProps<Item>) {
  const view = useRef<ListHandle>(null);
  useEffect(
    () =>
      changes.subscribe(() => {
        if (list.sort === "newest" && view.current?.isAtStart()) void list.refresh();
      }),
    [list, changes],
  );
  return (
    <PagedList
      ref={view}
      pages={list}
      label={label}
      gap={10}
      inset={22}
      rowHeight={120}
      placeholder={<Placeholder shape="textCard" />}
      empty={empty}
      renderItem={renderItem}
    />
  );
}
