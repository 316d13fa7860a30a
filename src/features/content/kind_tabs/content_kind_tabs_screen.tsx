import { useState } from "react";
import { pushScreenRoute } from "../../../core/navigation/navigation";
import { text } from "../../../l10n/texts";
import { IconButton } from "../../../ui/controls/icon_button";
import type { ListSort } from "../../../ui/lists/list_sort";
import { SortBar } from "../../../ui/lists/sort_bar";
import { Screen } from "../../../ui/screen/screen";
import { ContentTabs, type TabKind, tabKinds } from "../content_tabs";
import { KindPage, type KindPart, sortOf, sortsOf } from "./kind_page";

export interface ContentKindArguments {
  /** The kind whose tab is open at first; that of all contents when left out. */
  readonly kind?: TabKind;
}

/** The contents by kind, in an order that the user chooses. */
export function ContentKindTabsScreen({ args }: { args: ContentKindArguments }) {
  const [tab, setTab] = useState(() => tabKinds.findIndex((kind) => kind?.id === args.kind?.id));
  const [parts, setParts] = useState<readonly KindPart[]>(() => tabKinds.map(() => "posts"));
  const [wanted, setWanted] = useState<ListSort>("newest");
  const kind = tabKinds[tab];
  const part = parts[tab]!;

  return (
    <Screen
      title={text("content")}
      actions={
        <IconButton
          icon="search"
          size={26}
          label={text("search")}
          onPress={() => pushScreenRoute("ContentSearchScreen", { kind })}
        />
      }
      footer={
        <SortBar
          label={text("filter")}
          onPress={() => pushScreenRoute("ContentFilterScreen")}
          sorts={sortsOf(kind, part)}
          sort={sortOf(kind, part, wanted)}
          onSort={setWanted}
        />
      }
    >
      <ContentTabs
        selected={tab}
        onSelect={setTab}
        renderKind={(one, place) => (
          <KindPage
            kind={one}
            part={parts[place]!}
            onPart={(part) => setParts(parts.with(place, part))}
            wantedSort={wanted}
            active={place === tab}
          />
        )}
      />
    </Screen>
  );
}
