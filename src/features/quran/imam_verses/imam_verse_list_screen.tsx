import { useEffect, useMemo, useState } from "react";
import { text } from "../../../l10n/texts";
import { IconButton } from "../../../ui/controls/icon_button";
import { EmptyView } from "../../../ui/feedback/empty_view";
import { showToastMessage } from "../../../ui/feedback/toast";
import { SearchField } from "../../../ui/inputs/search_field";
import { List } from "../../../ui/lists/list";
import { useRoute } from "../../../ui/screen/route_context";
import { Screen } from "../../../ui/screen/screen";
import { GroupingBar } from "../lists/grouping_bar";
import { QuranListPage } from "../lists/quran_list_page";
import { showImamVerseDescription } from "../reader/show_quran_texts";
import { groupVerses, type VerseGroup } from "../records/found_verse";
import type { Grouping } from "../records/grouping";
import { VerseGroupCard } from "../verse_groups/verse_group_card";
import { VerseLine } from "../verse_groups/verse_line";
import { findImamVerses, type ImamVerse, loadImamVerses } from "./find_imam_verses";

/** The verses about the awaited Imam. */
export function ImamVerseListScreen() {
  const [grouping, setGrouping] = useState<Grouping>("sura");
  const [wanted, setWanted] = useState("");
  const route = useRoute();
  // Back ends the typing, then the search, then the screen.
  useEffect(
    () =>
      route.addBackGuard(() => {
        const { activeElement: field } = document;
        if (field instanceof HTMLInputElement) field.blur();
        else if (wanted !== "") setWanted("");
        else return true;
        return false;
      }),
    [route, wanted],
  );
  return (
    <Screen title={text("list_of_mahdavi_verses")}>
      <QuranListPage
        load={loadImamVerses}
        placeholder="folder"
        head={
          <>
            <SearchField flush text={wanted} onTextChange={setWanted} />
            <GroupingBar value={grouping} onChange={setGrouping} favorites="verse" />
          </>
        }
      >
        {(verses) => <VerseGroups verses={verses} wanted={wanted} grouping={grouping} />}
      </QuranListPage>
    </Screen>
  );
}

interface VerseGroupsProps {
  verses: readonly ImamVerse[];
  wanted: string;
  grouping: Grouping;
}

function VerseGroups({ verses, wanted, grouping }: VerseGroupsProps) {
  const groups = useMemo(
    () => groupVerses(findImamVerses(verses, wanted), grouping),
    [verses, wanted, grouping],
  );
  if (groups.length === 0) return <EmptyView message={text("not_found")} />;
  return (
    <List
      key={grouping}
      items={groups}
      itemKey={groupKey}
      renderItem={renderGroup}
      label={text("list_of_mahdavi_verses")}
      gap={10}
      inset={22}
      rowHeight={62}
    />
  );
}

const groupKey = ({ number }: VerseGroup<ImamVerse>) => number;
const renderGroup = (group: VerseGroup<ImamVerse>) => (
  <VerseGroupCard group={group} renderVerse={renderVerse} />
);
const renderVerse = (verse: ImamVerse, { kind }: VerseGroup<ImamVerse>) => (
  <VerseLine
    key={verse.id}
    verse={verse}
    icon="mahdavi_icon"
    title={`${kind === "sura" ? "" : verse.suraName} ${text("vers_of", verse.number)}`.trim()}
    action={
      <IconButton
        icon="info_circle"
        size={20}
        label={text("mahdavi_description")}
        onPress={() => {
          if (verse.mahdaviDescription) showImamVerseDescription(verse);
          else showToastMessage(text("no_description"));
        }}
      />
    }
  />
);
