import { pushScreenRoute } from "../../../core/navigation/navigation";
import { text } from "../../../l10n/texts";
import { EmptyView } from "../../../ui/feedback/empty_view";
import { List } from "../../../ui/lists/list";
import { RemovableRows } from "../../../ui/lists/removable_rows";
import { useHolderState } from "../../../ui/screen/use_holder";
import { ListRow } from "../lists/list_row";
import { PlaceRow } from "../lists/place_row";
import { type QuranMarkKind, quranMarks } from "../marks/quran_marks";
import type { ListedPlace, ListedVerse } from "../records/listed_place";
import { type FavoritePlaces, listFavorites } from "./list_favorites";

/** The favourites of one kind. What loses its star leaves the list. */
export function FavoriteList({ kind, places }: { kind: QuranMarkKind; places: FavoritePlaces }) {
  const marks = useHolderState(quranMarks());
  const rows = listFavorites(kind, marks[kind], places);
  if (rows.length === 0) return <EmptyView message={text("favorites_list_is_empty")} />;
  return (
    <RemovableRows count={rows.length}>
      <List items={rows} itemKey={rowKey} renderItem={renderRow} gap={5} inset={22} rowHeight={62} />
    </RemovableRows>
  );
}

type FavoriteRow = ListedPlace | ListedVerse;

const rowKey = (row: FavoriteRow) => ("id" in row ? row.id : row.number);
const renderRow = (row: FavoriteRow) => ("id" in row ? <VerseRow verse={row} /> : <PlaceRow place={row} />);

const VerseRow = ({ verse: { id, sura, number } }: { verse: ListedVerse }) => (
  <ListRow
    title={text("vers_of", number)}
    detail={text("sooreh_of", sura.name)}
    mark={{ kind: "verse", number: id }}
    onPress={() => pushScreenRoute("QuranReaderScreen", { sura: sura.number, verse: number })}
  />
);
