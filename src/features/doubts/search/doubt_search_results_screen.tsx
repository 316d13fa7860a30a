import { pushScreenRoute } from "../../../core/navigation/navigation";
import { text } from "../../../l10n/texts";
import { IconButton } from "../../../ui/controls/icon_button";
import { NothingFound } from "../../../ui/feedback/nothing_found";
import { Screen } from "../../../ui/screen/screen";
import { useHolder } from "../../../ui/screen/use_holder";
import { DoubtList } from "../list/doubt_list";
import { DoubtListView } from "../list/doubt_list_view";
import type { DoubtSearchResultsArguments } from "./doubt_search_arguments";

/** The questions that contain some words. */
export function DoubtSearchResultsScreen({ args }: { args: DoubtSearchResultsArguments }) {
  const list = useHolder(() => new DoubtList(args));
  const title = `${text("search_result")} "${args.words}"`;
  return (
    <Screen
      title={title}
      actions={
        <IconButton
          icon="search"
          size={26}
          label={text("doubt_search")}
          onPress={() => pushScreenRoute("DoubtSearchScreen")}
        />
      }
    >
      <DoubtListView list={list} label={title} empty={<NothingFound />} />
    </Screen>
  );
}
