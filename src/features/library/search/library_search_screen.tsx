import { pushScreenRoute } from "../../../core/navigation/navigation";
import { text } from "../../../l10n/texts";
import { SearchWordsScreen } from "../../../ui/lists/search_words_screen";

export const LibrarySearchScreen = () => (
  <SearchWordsScreen
    title={text("book_list_search")}
    onSearch={(words) => pushScreenRoute("LibrarySearchResultsScreen", words)}
  />
);
