import { useState } from "react";
import { text } from "../../../l10n/texts";
import { Tabs } from "../../../ui/inputs/tabs";
import type { ListSort } from "../../../ui/lists/list_sort";
import { BookGrid } from "../book_grid";
import { LibraryFrame } from "../library_frame";
import { CategoryList } from "./category_list";

/** All books, and the categories that they belong to. */
export function LibraryHomeScreen() {
  const [sort, setSort] = useState<ListSort>("chosen");
  const [tab, setTab] = useState(0);
  return (
    <LibraryFrame title={text("library")} sort={sort} onSort={setSort} plain={tab === 1}>
      <Tabs
        inset={22}
        label={text("library")}
        selected={tab}
        onSelect={setTab}
        tabs={[
          {
            title: text("all_books"),
            content: <BookGrid key={sort} query={{ sort }} label={text("all_books")} />,
          },
          { title: text("all_categories"), content: <CategoryList /> },
        ]}
      />
    </LibraryFrame>
  );
}
