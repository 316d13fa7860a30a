import { useEffect } from "react";
import { pushScreenRoute } from "../../../core/navigation/navigation";
import { text } from "../../../l10n/texts";
import { SearchWordsScreen } from "../../../ui/lists/search_words_screen";
import { useHolder } from "../../../ui/screen/use_holder";
import { SearchHistory } from "./search_history";
import { SearchHistoryHolder } from "./search_history_holder";

const showResults = (words: string) => pushScreenRoute("IdeaSearchResultsScreen", words);

/** Asks what to search for, and offers what was searched for before. */
export function IdeaSearchScreen() {
  const history = useHolder(() => new SearchHistoryHolder());
  useEffect(() => void history.show(""), [history]);
  return (
    <SearchWordsScreen
      title={text("search_idea")}
      onType={(typed) => history.show(typed)}
      onSearch={async (words) => {
        await history.add(words);
        await showResults(words);
      }}
    >
      <SearchHistory history={history} onChoose={showResults} />
    </SearchWordsScreen>
  );
}
