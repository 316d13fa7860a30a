import { RequestHolder } from "../../../core/state/request_holder";
import { useHolder } from "../../../ui/screen/use_holder";
import { BookList } from "../lists/book_list";
import { BookPage } from "../lists/book_page";
import { FolderRow } from "../lists/folder_row";
import { PrayerFolder } from "../lists/prayer_folder";
import type { BookCategoryArguments } from "../mafatih/mafatih_category_screen";
import { listSahifehPrayers, listSahifehSubCategories } from "../sources/book_indexes";

/** The parts of a category of the Sahifa's comprehensive edition, which open in their places. */
export function SahifehCategoryScreen({ args: { category } }: { args: BookCategoryArguments }) {
  const folders = useHolder(
    () =>
      new RequestHolder(async () =>
        (await listSahifehSubCategories(category.id)).map(
          (part) => new PrayerFolder(part, listSahifehPrayers),
        ),
      ),
  );
  return (
    <BookPage title={category.title} favorites="sahifeh" search={{ kind: "sahifeh" }} lists={[folders]}>
      <BookList
        holder={folders}
        label={category.title}
        itemKey={({ part }) => part.id}
        renderItem={(folder) => <FolderRow folder={folder} kind="sahifeh" />}
      />
    </BookPage>
  );
}
