import type { ReactNode } from "react";
import type { RequestHolder } from "../../../core/state/request_holder";
import { text } from "../../../l10n/texts";
import { EmptyView } from "../../../ui/feedback/empty_view";
import { LoadedView } from "../../../ui/feedback/loaded_view";
import { List } from "../../../ui/lists/list";
import { Placeholder } from "../../../ui/lists/placeholder";
import { Repeat } from "../../../ui/lists/repeat";

interface BookListProps<Item> {
  holder: RequestHolder<readonly Item[]>;
  label: string;
  itemKey: (item: Item) => string | number;
  renderItem: (item: Item, index: number) => ReactNode;
}

/** A part of a book that comes whole. */
export const BookList = <Item,>({ holder, label, itemKey, renderItem }: BookListProps<Item>) => (
  <LoadedView holder={holder} placeholder={<BookListPlaceholder />}>
    {(items) =>
      items.length === 0 ? (
        <EmptyView message={text("no_supplications_available")} />
      ) : (
        <List
          items={items}
          itemKey={itemKey}
          renderItem={renderItem}
          label={label}
          gap={10}
          inset={22}
          rowHeight={62}
        />
      )
    }
  </LoadedView>
);

export const BookListPlaceholder = () => (
  <Repeat count={15} gap={10} inset={22}>
    <Placeholder shape="favorite" />
  </Repeat>
);
