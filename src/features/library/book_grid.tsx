import type { ReactNode } from "react";
import { text } from "../../l10n/texts";
import { EmptyView } from "../../ui/feedback/empty_view";
import { PagedList } from "../../ui/lists/paged_list";
import { Placeholder } from "../../ui/lists/placeholder";
import { useHolder } from "../../ui/screen/use_holder";
import { BookTile } from "./book_tile";
import { createBookList } from "./create_book_list";
import type { BookQuery } from "./library_repository";

interface BookGridProps {
  /** Another one needs another `key`. */
  query: BookQuery;
  label: string;
  header?: ReactNode;
  empty?: ReactNode;
}

/** Books in three columns. */
export function BookGrid({
  query,
  label,
  header,
  empty = <EmptyView icon="book_library" message={text("no_book_found")} />,
}: BookGridProps) {
  const books = useHolder(() => createBookList(query));
  return (
    <PagedList
      pages={books}
      label={label}
      columns={3}
      gap={20}
      columnGap={10}
      inset={22}
      header={header}
      placeholder={<Placeholder shape="bookCard" />}
      empty={empty}
      renderItem={(book) => <BookTile book={book} />}
    />
  );
}
