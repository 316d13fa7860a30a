import { handleGlobalException } from "../../../core/logging/handle_global_exception";
import { RequestHolder } from "../../../core/state/request_holder";
import { text } from "../../../l10n/texts";
import { useHolder } from "../../../ui/screen/use_holder";
import { prayerFavorites } from "../favorites/prayer_favorites";
import { BookList } from "../lists/book_list";
import { BookPage } from "../lists/book_page";
import { FolderRow } from "../lists/folder_row";
import { PrayerFolder } from "../lists/prayer_folder";
import { PrayerRow } from "../lists/prayer_row";
import type { BookPart, PrayerListItem } from "../records/book_part";
import {
  listMafatihPrayersOfSeason,
  listMafatihPrayersOutsideSeasons,
  listMafatihSeasons,
} from "../sources/book_indexes";

export interface BookCategoryArguments {
  readonly category: BookPart;
}

/** A chapter of Mafatih al-Jinan: its seasons, then the texts outside them. */
export function MafatihCategoryScreen({ args: { category } }: { args: BookCategoryArguments }) {
  const contents = useHolder(
    () =>
      new RequestHolder<(PrayerFolder | PrayerListItem)[]>(async () => {
        const [seasons, texts] = await Promise.all([
          listMafatihSeasons(category.id),
          listMafatihPrayersOutsideSeasons(category.id),
        ]);
        // The stars of a new phone come from the service.
        if (texts.length > 0) prayerFavorites().sync("mafatih").catch(handleGlobalException);
        return [...seasons.map((season) => new PrayerFolder(season, listMafatihPrayersOfSeason)), ...texts];
      }),
  );
  return (
    <BookPage
      title={text("search_in_list", category.title)}
      favorites="mafatih"
      search={{ kind: "mafatih" }}
      lists={[contents]}
    >
      <BookList
        holder={contents}
        label={category.title}
        itemKey={(item) => (item instanceof PrayerFolder ? `season ${item.part.id}` : item.id)}
        renderItem={(item) =>
          item instanceof PrayerFolder ? (
            <FolderRow folder={item} kind="mafatih" />
          ) : (
            <PrayerRow kind="mafatih" item={item} />
          )
        }
      />
    </BookPage>
  );
}
