import { useEffect } from "react";
import { pushScreenRoute } from "../../../core/navigation/navigation";
import { text } from "../../../l10n/texts";
import { ListPage } from "../../../ui/lists/list_page";
import { useSort } from "../../../ui/lists/sorted_items";
import { SortedListScreen } from "../../../ui/lists/sorted_list_screen";
import { useHolder } from "../../../ui/screen/use_holder";
import { ideaSync } from "../data/idea_sync";
import { openIdeaForm } from "../form/open_idea_form";
import { IdeaBanner } from "../idea_banner";
import { MyIdeasRow } from "../own/my_ideas_row";
import { IdeaList } from "./idea_list";
import { IdeaListView } from "./idea_list_view";

/** The ideas of all users. */
export function IdeasHomeScreen() {
  const list = useHolder(() => new IdeaList());
  const sort = useSort(list);
  // A list without ideas says itself why there are none.
  useEffect(() => void ideaSync.run().catch(() => {}), []);
  return (
    <SortedListScreen
      list={list}
      onTopics={() => pushScreenRoute("IdeaTopicsScreen", sort)}
      search={{ label: text("search_idea"), onPress: () => pushScreenRoute("IdeaSearchScreen") }}
      create={{ label: text("submit_idea"), onPress: openIdeaForm }}
    >
      <ListPage
        head={
          <>
            <IdeaBanner />
            <MyIdeasRow />
          </>
        }
      >
        <IdeaListView list={list} label={text("mahdavi_ideas")} walks={sort === "newest"} />
      </ListPage>
    </SortedListScreen>
  );
}
