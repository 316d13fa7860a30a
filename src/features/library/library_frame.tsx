import type { ReactNode } from "react";
import { pushScreenRoute } from "../../core/navigation/navigation";
import { text } from "../../l10n/texts";
import { Banner } from "../../ui/controls/banner";
import { IconButton } from "../../ui/controls/icon_button";
import { ListButtonBar } from "../../ui/controls/list_button_bar";
import { TopicTab } from "../../ui/controls/topic_tab";
import { ListPage } from "../../ui/lists/list_page";
import { Screen } from "../../ui/screen/screen";
import type { BookSort } from "./library_repository";

interface LibraryFrameProps {
  title: string;
  sort: BookSort;
  onSort: (sort: BookSort) => void;
  /** Leaves out the filter and the sort orders. */
  plain?: boolean;
  children: ReactNode;
}

const sorts = [
  ["newest", "newest"],
  ["chosen", "top"],
  ["mostViewed", "most_viewed"],
] as const;

/** The frame of the pages that list books: their search, their filter and their sort orders. */
export const LibraryFrame = ({ title, sort, onSort, plain, children }: LibraryFrameProps) => (
  <Screen
    actions={
      <IconButton
        icon="search"
        size={26}
        label={text("book_list_search")}
        onPress={() => pushScreenRoute("LibrarySearchScreen")}
      />
    }
    footer={
      !plain && (
        <ListButtonBar label={text("filter")} onPress={() => pushScreenRoute("LibraryFilterScreen")}>
          {sorts.map(([order, name]) => (
            <TopicTab
              key={order}
              label={text(name)}
              selected={order === sort}
              onPress={() => onSort(order)}
            />
          ))}
        </ListButtonBar>
      )
    }
  >
    <ListPage
      head={
        <Banner
          colors={["#bd9452", "#d6a151"]}
          tint="#f0cf94"
          title={title}
          icon="book_library"
          iconSize={20}
        />
      }
    >
      {children}
    </ListPage>
  </Screen>
);
