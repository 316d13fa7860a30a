import { useState } from "react";
import { pushScreenRoute } from "../../../core/navigation/navigation";
import { text } from "../../../l10n/texts";
import { IconButton } from "../../../ui/controls/icon_button";
import { ListButtonBar } from "../../../ui/controls/list_button_bar";
import { TopicTab } from "../../../ui/controls/topic_tab";
import { Screen } from "../../../ui/screen/screen";
import { ContentTabs, type TabKind, tabKinds } from "../content_tabs";
import type { ContentOrder } from "../create_content_list";
import { KindPage } from "./kind_page";

export interface ContentKindArguments {
  /** The kind whose tab is open at first; that of all contents when left out. */
  readonly kind?: TabKind;
}

/** The contents by kind, in an order that the user chooses. */
export function ContentKindTabsScreen({ args }: { args: ContentKindArguments }) {
  const [tab, setTab] = useState(() => tabKinds.findIndex((kind) => kind?.id === args.kind?.id));
  const [wanted, setWanted] = useState<ContentOrder>("newest");
  const kind = tabKinds[tab];
  const orders: ContentOrder[] = kind ? ["newest", "top", "most_viewed"] : ["newest", "most_viewed"];
  const order = orders.includes(wanted) ? wanted : "newest";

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
        <ListButtonBar label={text("filter")} onPress={() => pushScreenRoute("ContentFilterScreen")}>
          {orders.map((one) => (
            <TopicTab key={one} label={text(one)} selected={one === order} onPress={() => setWanted(one)} />
          ))}
        </ListButtonBar>
      }
    >
      <ContentTabs
        selected={tab}
        onSelect={setTab}
        renderKind={(one, place) => <KindPage kind={one} order={order} active={place === tab} />}
      />
    </Screen>
  );
}
