import type { ReactNode } from "react";
import { pushScreenRoute } from "../../../core/navigation/navigation";
import type { RequestHolder } from "../../../core/state/request_holder";
import { text } from "../../../l10n/texts";
import { IconButton } from "../../../ui/controls/icon_button";
import { SearchLink } from "../../../ui/inputs/search_link";
import { ListPage } from "../../../ui/lists/list_page";
import { Screen } from "../../../ui/screen/screen";
import { useFreshFavorites } from "../favorites/use_prayer_favorite";
import { OfflinePackageInstallButton } from "../packages/offline_package_install_button";
import type { PrayerKind } from "../records/prayer_kind";
import { showTitlesSizeDialog } from "../settings/show_titles_size_dialog";
import { bookOf, type SearchedTexts } from "../sources/searched_texts";
import { FavoritesBar } from "./favorites_bar";

interface BookPageProps {
  title: string;
  /** Which favourites open first. */
  favorites: PrayerKind;
  /** What its search goes through. */
  search: SearchedTexts;
  /** What the page shows. If it could not be loaded, it is tried again once the book is on the phone. */
  lists?: readonly RequestHolder<unknown>[];
  /** Whether the whole book is offered by now; the first time, a hint points to that. */
  offersPackage?: boolean;
  /** Whether it shows titles whose size the user chooses. */
  hasTitles?: boolean;
  children: ReactNode;
}

/** The frame of a book's index and of all lists in it. */
export function BookPage({
  title,
  favorites,
  search,
  lists = [],
  offersPackage = true,
  hasTitles = true,
  children,
}: BookPageProps) {
  useFreshFavorites();
  const retry = () => {
    for (const list of lists) if (list.state.status === "error") void list.load();
  };
  return (
    <Screen
      title={title}
      actions={
        <>
          {offersPackage && <OfflinePackageInstallButton book={bookOf(search)} onInstalled={retry} />}
          {hasTitles && <TitlesSizeButton />}
        </>
      }
      footer={<FavoritesBar kind={favorites} />}
    >
      <ListPage head={<SearchLink onPress={() => pushScreenRoute("PrayerSearchScreen", search)} />}>
        {children}
      </ListPage>
    </Screen>
  );
}

export const TitlesSizeButton = () => (
  <IconButton
    icon="brush"
    size={24}
    label={text("font_settings_for_the_supplications_list")}
    onPress={showTitlesSizeDialog}
  />
);
