import { useEffect, useState } from "react";
import { RequestHolder } from "../../../core/state/request_holder";
import { text } from "../../../l10n/texts";
import { Text } from "../../../ui/controls/text";
import type { ListSort } from "../../../ui/lists/list_sort";
import { useHolder, useHolderState } from "../../../ui/screen/use_holder";
import { BookGrid } from "../book_grid";
import { BookStrip } from "../book_strip";
import { LibraryFrame } from "../library_frame";
import { LibraryRepository } from "../library_repository";
import type { BookCategory } from "../records/book";
import styles from "./library_category_screen.module.css";

/** The books of a category, above them those that are read most. */
export function LibraryCategoryScreen({ args: { id, name } }: { args: BookCategory }) {
  const [sort, setSort] = useState<ListSort>("newest");
  const categoryIds = [id];
  const mostViewed = useHolder(
    () =>
      new RequestHolder((signal) =>
        new LibraryRepository().readBooks({ sort: "mostViewed", categoryIds }, {}, signal),
      ),
  );
  useEffect(() => void mostViewed.load(), [mostViewed]);
  const title = (
    <div className={styles.title}>
      <Text as="h2" size={16} weight={700} color="title">
        {`${text("most_popular_in_category")} ${name}`}
      </Text>
    </div>
  );
  return (
    <LibraryFrame title={text("library_category")} sort={sort} onSort={setSort}>
      <BookGrid
        key={sort}
        query={{ sort, categoryIds }}
        label={name}
        header={
          <div className={styles.strip}>
            <BookStrip state={useHolderState(mostViewed)} title={title} />
          </div>
        }
      />
    </LibraryFrame>
  );
}
