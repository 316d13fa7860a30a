import { useEffect } from "react";
import { pushScreenRoute } from "../../../core/navigation/navigation";
import { text } from "../../../l10n/texts";
import { SearchField } from "../../../ui/inputs/search_field";
import { ListPage } from "../../../ui/lists/list_page";
import { SearchHistory } from "../../../ui/lists/search_history";
import { SearchHistoryHolder } from "../../../ui/lists/search_history_holder";
import { Screen } from "../../../ui/screen/screen";
import { useHolder } from "../../../ui/screen/use_holder";

const showResults = (words: string) => pushScreenRoute("IdeaSearchResultsScreen", words);

/** Asks what to search for, and offers what was searched for before. */
export function IdeaSearchScreen() {
  const history = useHolder(() => new SearchHistoryHolder());
  useEffect(() => void history.show(""), [history]);
  const search = async (typed: string) => {
    if (!typed.trim()) return;
    await history.add(typed.trim());
    await showResults(typed.trim());
  };
  return (
    <Screen title={text("search_idea")}>
      <ListPage
        head={
          <SearchField
            flush
            autoFocus
            onChange={(typed) => void history.show(typed)}
            onClear={() => void history.show("")}
            onSubmit={search}
          />
        }
      >
        <SearchHistory history={history} onChoose={showResults} />
      </ListPage>
    </Screen>
  );
}
