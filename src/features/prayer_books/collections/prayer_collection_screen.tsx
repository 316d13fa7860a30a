import { pushScreenRoute } from "../../../core/navigation/navigation";
import { RequestHolder } from "../../../core/state/request_holder";
import { text } from "../../../l10n/texts";
import { showToastMessage } from "../../../ui/feedback/toast";
import { useHolder } from "../../../ui/screen/use_holder";
import { BookList } from "../lists/book_list";
import { BookPage } from "../lists/book_page";
import { PartRow } from "../lists/part_row";
import { prayerKey } from "../lists/prayer_row";
import { bookLooks } from "../records/book_looks";
import type { BookPart } from "../records/book_part";
import type { PrayerCollection } from "../records/prayer_collection";
import { listPrayerCategories } from "../sources/book_indexes";

export interface PrayerCollectionArguments {
  readonly book: PrayerCollection;
}

/** The categories of a collection of prayers. */
export function PrayerCollectionScreen({ args: { book } }: { args: PrayerCollectionArguments }) {
  const categories = useHolder(() => new RequestHolder(() => listPrayerCategories(book)));
  const name = text(bookLooks[book].name);
  const open = (category: BookPart) =>
    category.count === 0
      ? showToastMessage(text("no_supplications_available"))
      : pushScreenRoute("PrayerCategoryScreen", { book, category });
  return (
    <BookPage
      title={text("search_in_list", name)}
      favorites="pray"
      search={{ kind: "pray", collection: book }}
      lists={[categories]}
    >
      <BookList
        holder={categories}
        label={name}
        itemKey={prayerKey}
        renderItem={(category, index) => (
          <PartRow
            part={category}
            index={index}
            detail={
              category.count === undefined
                ? undefined
                : `${text("count")} ${text("supplications")}: ${category.count}`
            }
            onPress={() => open(category)}
          />
        )}
      />
    </BookPage>
  );
}
