import { useState } from "react";
import { RequestHolder } from "../../../core/state/request_holder";
import { text } from "../../../l10n/texts";
import type { IconName } from "../../../ui/controls/icon";
import { LoadedView } from "../../../ui/feedback/loaded_view";
import { Tabs } from "../../../ui/inputs/tabs";
import { ListPage } from "../../../ui/lists/list_page";
import { Placeholder } from "../../../ui/lists/placeholder";
import { Repeat } from "../../../ui/lists/repeat";
import { Screen } from "../../../ui/screen/screen";
import { useHolder } from "../../../ui/screen/use_holder";
import { loadPages, loadQuranIndex } from "../lists/load_listed_places";
import { type QuranMarkKind, quranMarks } from "../marks/quran_marks";
import { QuranBanner } from "../quran_banner";
import { FavoriteList } from "./favorite_list";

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
  const places = useHolder(
    () =>
      new RequestHolder(async () => {
        const [index, page] = await Promise.all([loadQuranIndex(), loadPages(), quranMarks().load()]);
        return { ...index, page };
      }),
  );
  const [shown, show] = useState(() =>
    Math.max(
      kinds.findIndex(([kind]) => kind === args?.kind),
      0,
    ),
  );
  return (
    <Screen>
      <ListPage head={<QuranBanner title={text("favorites")} icon="star_outlined" />}>
        <LoadedView
          holder={places}
          placeholder={
            <Repeat count={15} gap={5} padding="0 22px">
              <Placeholder shape="favorite" />
            </Repeat>
          }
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
        </LoadedView>
      </ListPage>
    </Screen>
  );
}
