import { useState } from "react";
import { text } from "../../../l10n/texts";
import type { IconName } from "../../../ui/controls/icon";
import { Tabs } from "../../../ui/inputs/tabs";
import { Screen } from "../../../ui/screen/screen";
import { QuranListPage } from "../lists/quran_list_page";
import type { QuranMarkKind } from "../marks/quran_marks";
import { QuranBanner } from "../quran_banner";
import { FavoriteList } from "./favorite_list";
import { loadFavoritePlaces } from "./list_favorites";

export interface QuranFavoritesArguments {
  /** What is shown first. */
  readonly kind?: QuranMarkKind;
}

const kinds: readonly (readonly [kind: QuranMarkKind, title: () => string, icon: IconName])[] = [
  ["sura", () => text("soorehs"), "sooreh"],
  ["juz", () => text("juzes"), "joz"],
  ["hezb", () => text("hezbs"), "hezb"],
  ["page", () => text("pages"), "quran_page"],
  ["verse", () => text("verses_2"), "verse"],
];

/** Everything that the user has marked in the Quran. */
export function QuranFavoritesTabsScreen({ args }: { args?: QuranFavoritesArguments }) {
  const [shown, show] = useState(() =>
    Math.max(
      kinds.findIndex(([kind]) => kind === args?.kind),
      0,
    ),
  );
  return (
    <Screen>
      <QuranListPage
        load={loadFavoritePlaces}
        head={<QuranBanner title={text("favorites")} icon="star_outlined" />}
      >
        {(places) => (
          <Tabs
            look="strip"
            inset={22}
            selected={shown}
            onSelect={show}
            label={text("favorites")}
            tabs={kinds.map(([kind, title, icon]) => ({
              title: title(),
              icon,
              content: <FavoriteList kind={kind} places={places} />,
            }))}
          />
        )}
      </QuranListPage>
    </Screen>
  );
}
