import { useState } from "react";
import { pushScreenRoute } from "../../../core/navigation/navigation";
import { text } from "../../../l10n/texts";
import { IconButton } from "../../../ui/controls/icon_button";
import { SearchLink } from "../../../ui/inputs/search_link";
import { List } from "../../../ui/lists/list";
import { Screen } from "../../../ui/screen/screen";
import { GroupingBar } from "../lists/grouping_bar";
import { loadQuranIndex } from "../lists/load_listed_places";
import { PlaceRow } from "../lists/place_row";
import { QuranListPage } from "../lists/quran_list_page";
import type { Grouping } from "../records/grouping";
import type { ListedPlace } from "../records/listed_place";
import { LastSeenBanner } from "./last_seen_banner";
import { showGoToDialog } from "./show_go_to_dialog";

/** The whole Quran by its suras, juz or hezb. */
export function QuranIndexScreen() {
  const [grouping, setGrouping] = useState<Grouping>("sura");
  return (
    <Screen
      title={text("quran_list")}
      actions={<IconButton icon="go_to" size={26} label={text("go_to")} onPress={showGoToDialog} />}
    >
      <QuranListPage
        load={loadQuranIndex}
        head={
          <>
            <SearchLink onPress={() => pushScreenRoute("QuranTextSearchScreen")} />
            <LastSeenBanner />
            <GroupingBar value={grouping} onChange={setGrouping} favorites="sura" />
          </>
        }
      >
        {(index) => (
          <List
            key={grouping}
            items={index[grouping]}
            itemKey={placeKey}
            renderItem={renderPlace}
            label={text("quran_list")}
            gap={5}
            inset={22}
            rowHeight={62}
          />
        )}
      </QuranListPage>
    </Screen>
  );
}

const placeKey = ({ number }: ListedPlace) => number;
const renderPlace = (place: ListedPlace, index: number) => <PlaceRow place={place} position={index + 1} />;
