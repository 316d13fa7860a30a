import type { ReactNode } from "react";
import { pushScreenRoute } from "../../core/navigation/navigation";
import { text } from "../../l10n/texts";
import { Banner } from "../../ui/controls/banner";
import { IconButton } from "../../ui/controls/icon_button";
import { ListPage } from "../../ui/lists/list_page";
import type { ListSort } from "../../ui/lists/list_sort";
import { SortBar } from "../../ui/lists/sort_bar";
import { Screen } from "../../ui/screen/screen";

interface LibraryFrameProps {
  title: string;
  sort: ListSort;
  onSort: (sort: ListSort) => void;
  /** Leaves out the filter and the sort orders. */
  plain?: boolean;
  children: ReactNode;
}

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
        <SortBar
          label={text("filter")}
          onPress={() => pushScreenRoute("LibraryFilterScreen")}
          sort={sort}
          onSort={onSort}
        />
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
