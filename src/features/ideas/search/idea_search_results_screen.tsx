import { text } from "../../../l10n/texts";
import { IconButton } from "../../../ui/controls/icon_button";
import { NothingFound } from "../../../ui/feedback/nothing_found";
import { useRoute } from "../../../ui/screen/route_context";
import { Screen } from "../../../ui/screen/screen";
import { useHolder } from "../../../ui/screen/use_holder";
import { IdeaList } from "../list/idea_list";
import { IdeaListView } from "../list/idea_list_view";

/** The ideas whose description contains some words. */
export function IdeaSearchResultsScreen({ args: words }: { args: string }) {
  const route = useRoute();
  const list = useHolder(() => new IdeaList({ words }));
  const title = `${text("search_result")} "${words}"`;
  return (
    <Screen
      title={title}
      actions={
        <IconButton icon="search" size={26} label={text("search_idea")} onPress={() => route.close()} />
      }
    >
      <IdeaListView list={list} label={title} empty={<NothingFound />} />
    </Screen>
  );
}
