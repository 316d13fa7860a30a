import { pushScreenRoute } from "../../../core/navigation/navigation";
import { RequestHolder } from "../../../core/state/request_holder";
import { text } from "../../../l10n/texts";
import { useHolder } from "../../../ui/screen/use_holder";
import { BookList } from "../lists/book_list";
import { BookPage } from "../lists/book_page";
import { PartRow } from "../lists/part_row";
import { prayerKey } from "../lists/prayer_row";
import { listMafatihCategories } from "../sources/book_indexes";

/** The chapters of Mafatih al-Jinan. */
export function MafatihScreen() {
  const categories = useHolder(() => new RequestHolder(listMafatihCategories));
  const title = text("complete_index_of_mafatih_al_jinan");
  return (
    <BookPage title={title} favorites="mafatih" search={{ kind: "mafatih" }} lists={[categories]}>
      <BookList
        holder={categories}
        label={title}
        itemKey={prayerKey}
        renderItem={(category, index) => (
          <PartRow
            part={category}
            index={index}
            title={`${text("chapter")}: ${category.title}`}
            detail={category.count ? text("number_of_chapters", category.count) : undefined}
            onPress={() => pushScreenRoute("MafatihCategoryScreen", { category })}
          />
        )}
      />
    </BookPage>
  );
}
