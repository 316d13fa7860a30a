import { useState } from "react";
import { handleGlobalException } from "../../../core/logging/handle_global_exception";
import { pushScreenRoute } from "../../../core/navigation/navigation";
import { RequestHolder } from "../../../core/state/request_holder";
import { type TextKey, text } from "../../../l10n/texts";
import { EmptyView } from "../../../ui/feedback/empty_view";
import { LoadedView } from "../../../ui/feedback/loaded_view";
import { Select } from "../../../ui/inputs/select";
import { List } from "../../../ui/lists/list";
import { ListPage } from "../../../ui/lists/list_page";
import { Screen } from "../../../ui/screen/screen";
import { useHolder, useHolderState } from "../../../ui/screen/use_holder";
import { BookListPlaceholder } from "../lists/book_list";
import { prayerKey } from "../lists/prayer_row";
import { RememberedTextRow, RememberedTextsBanner } from "../lists/remembered_texts";
import { type PrayerKind, prayerReaderScreens } from "../records/prayer_kind";
import { prayerFavorites } from "./prayer_favorites";

export interface PrayerFavoritesArguments {
  /** What is shown first. */
  readonly kind: PrayerKind;
}

const sections: readonly (readonly [kind: PrayerKind, name: TextKey])[] = [
  ["pray", "supplications_and_pilgrimages"],
  ["mafatih", "mafatih_al_jinan"],
  ["nahjol", "nahj_al_balagha"],
  ["sahifeh", "sahifeh_jamea"],
  ["sahifehKamel", "sahifeh_kamelea"],
];

/** The user's favourites in the prayer books, those of one kind at a time. */
export function PrayerFavoritesScreen({ args }: { args: PrayerFavoritesArguments }) {
  const [kind, setKind] = useState(args.kind);
  return (
    <Screen>
      <ListPage
        head={
          <>
            <RememberedTextsBanner title={text("favorid_list")} icon="star_outlined" />
            <Select
              label={text("select_section")}
              look="beside"
              height={50}
              fill="var(--card-surface)"
              options={sections.map(([value, name]) => ({ value, label: text(name) }))}
              value={kind}
              onChange={setKind}
            />
          </>
        }
      >
        <FavoriteTexts key={kind} kind={kind} />
      </ListPage>
    </Screen>
  );
}

/** What this phone knows is shown at once; when that is nothing, the service is waited for. */
async function loadFavorites(kind: PrayerKind): Promise<void> {
  const favorites = prayerFavorites();
  await favorites.load();
  const synced = favorites.sync(kind);
  if (favorites.state[kind].length === 0) await synced;
  else synced.catch(handleGlobalException);
}

function FavoriteTexts({ kind }: { kind: PrayerKind }) {
  const loading = useHolder(() => new RequestHolder(() => loadFavorites(kind)));
  const items = useHolderState(prayerFavorites())[kind];
  return (
    <LoadedView holder={loading} placeholder={<BookListPlaceholder />}>
      {() =>
        items.length === 0 ? (
          <EmptyView message={text("favorites_list_is_empty")} />
        ) : (
          <List
            items={items}
            itemKey={prayerKey}
            label={text("favorid_list")}
            gap={10}
            inset={22}
            rowHeight={62}
            renderItem={({ id, title }) => (
              <RememberedTextRow
                title={title}
                onPress={() => pushScreenRoute(prayerReaderScreens[kind], { id })}
              />
            )}
          />
        )
      }
    </LoadedView>
  );
}
