import type { ReactNode } from "react";
import type { RequestHolder } from "../../core/state/request_holder";
import { text } from "../../l10n/texts";
import { EmptyView } from "../../ui/feedback/empty_view";
import { LoadedView } from "../../ui/feedback/loaded_view";
import { List } from "../../ui/lists/list";
import { Placeholder } from "../../ui/lists/placeholder";
import { Repeat } from "../../ui/lists/repeat";

interface DictionaryListProps<Item> {
  holder: RequestHolder<readonly Item[]>;
  label: string;
  itemKey: (item: Item) => number;
  renderItem: (item: Item) => ReactNode;
}

/** What the dictionary holds of a kind. */
export const DictionaryList = <Item,>({ holder, ...list }: DictionaryListProps<Item>) => (
  <LoadedView
    holder={holder}
    placeholder={
      <Repeat count={15} gap={10} inset={22}>
        <Placeholder shape="countRow" />
      </Repeat>
    }
  >
    {(items) =>
      items.length === 0 ? (
        <EmptyView message={text("no_content_found")} />
      ) : (
        <List {...list} items={items} gap={10} inset={22} rowHeight={64} />
      )
    }
  </LoadedView>
);
