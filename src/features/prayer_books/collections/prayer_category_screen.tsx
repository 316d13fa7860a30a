import { RequestHolder } from "../../../core/state/request_holder";
import { text } from "../../../l10n/texts";
import { useHolder } from "../../../ui/screen/use_holder";
import { BookList } from "../lists/book_list";
import { BookPage } from "../lists/book_page";
import { PrayerRow, prayerKey } from "../lists/prayer_row";
import type { BookPart } from "../records/book_part";
import type { PrayerCollection } from "../records/prayer_collection";
import { listCollectionPrayers } from "../sources/book_indexes";

export interface PrayerCategoryArguments {
  readonly book: PrayerCollection;
  readonly category: BookPart;
}

/** The prayers of one category of a collection. */
export function PrayerCategoryScreen({ args: { book, category } }: { args: PrayerCategoryArguments }) {
  const prayers = useHolder(() => new RequestHolder(() => listCollectionPrayers(book, category.id)));
  return (
    <BookPage
      title={text("search_in_list", category.title)}
      favorites="pray"
      search={{ kind: "pray", collection: book }}
      lists={[prayers]}
    >
      <BookList
        holder={prayers}
        label={category.title}
        itemKey={prayerKey}
        renderItem={(item) => <PrayerRow kind="pray" item={item} book={book} />}
      />
    </BookPage>
  );
}
