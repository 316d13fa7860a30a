import { RequestHolder } from "../../../core/state/request_holder";
import { text } from "../../../l10n/texts";
import { useHolder } from "../../../ui/screen/use_holder";
import { BookList } from "../lists/book_list";
import { BookPage } from "../lists/book_page";
import { PrayerRow, prayerKey } from "../lists/prayer_row";
import { listNahjolItems, type NahjolType } from "../sources/book_indexes";
import { nahjolChapters } from "./nahjol_chapters";

export interface NahjolChapterArguments {
  readonly type: NahjolType;
}

/** The texts of one chapter of Nahj al-Balagha. */
export function NahjolChapterScreen({ args: { type } }: { args: NahjolChapterArguments }) {
  const texts = useHolder(() => new RequestHolder(() => listNahjolItems(type)));
  const chapter = text(nahjolChapters[type]!.title);
  return (
    <BookPage
      title={`${text("nahj_al_balagha")} - ${chapter}`}
      favorites="nahjol"
      search={{ kind: "nahjol", types: [type] }}
      lists={[texts]}
    >
      <BookList
        holder={texts}
        label={chapter}
        itemKey={prayerKey}
        renderItem={(item) => <PrayerRow kind="nahjol" item={item} />}
      />
    </BookPage>
  );
}
