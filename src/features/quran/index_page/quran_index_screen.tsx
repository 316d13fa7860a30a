import { useState } from "react";
import { pushScreenRoute } from "../../../core/navigation/navigation";
import { RequestHolder } from "../../../core/state/request_holder";
import { text } from "../../../l10n/texts";
import { IconButton } from "../../../ui/controls/icon_button";
import { LoadedView } from "../../../ui/feedback/loaded_view";
import { List } from "../../../ui/lists/list";
import { ListPage } from "../../../ui/lists/list_page";
import styles from "../../../ui/lists/list_page.module.css";
import { Placeholder } from "../../../ui/lists/placeholder";
import { Repeat } from "../../../ui/lists/repeat";
import { Row } from "../../../ui/lists/row";
import { Screen } from "../../../ui/screen/screen";
import { useHolder } from "../../../ui/screen/use_holder";
import { GroupingBar } from "../lists/grouping_bar";
import { loadQuranIndex } from "../lists/load_listed_places";
import { PlaceRow } from "../lists/place_row";
import { quranMarks } from "../marks/quran_marks";
import type { Grouping } from "../records/grouping";
import type { ListedPlace } from "../records/listed_place";
import { LastSeenBanner } from "./last_seen_banner";

import { showGoToDialog } from "./show_go_to_dialog";

/** The whole Quran by its suras, juz or hezb. */
export function QuranIndexScreen() {
  const index = useHolder(
    () =>
      new RequestHolder(async () => {
        const [places] = await Promise.all([loadQuranIndex(), quranMarks().load()]);
        return places;
      }),
  );
  const [grouping, setGrouping] = useState<Grouping>("sura");
  return (
    <Screen
      title={text("quran_list")}
      actions={<IconButton icon="go_to" size={26} label={text("go_to")} onPress={showGoToDialog} />}
    >
      <ListPage
        head={
          <>
            <Row
              icon="search"
              iconColor="var(--accent-teal)"
              title={text("search")}
              arrow={false}
              onPress={() => pushScreenRoute("QuranTextSearchScreen")}
            />
            <LastSeenBanner />
            <GroupingBar value={grouping} onChange={setGrouping} favorites="sura" />
          </>
        }
      >
        <LoadedView
          holder={index}
          placeholder={
            <Repeat count={15} gap={5} padding="0 22px">
              <Placeholder shape="favorite" />
            </Repeat>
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
              footer={<div className={styles.end} />}
            />
          )}
        </LoadedView>
      </ListPage>
    </Screen>
  );
}

const placeKey = ({ number }: ListedPlace) => number;
const renderPlace = (place: ListedPlace, index: number) => <PlaceRow place={place} position={index + 1} />;
