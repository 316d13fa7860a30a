import { pushScreenRoute } from "../../../core/navigation/navigation";
import { text } from "../../../l10n/texts";
import { SearchField } from "../../../ui/inputs/search_field";
import { Screen } from "../../../ui/screen/screen";

/** Asks for the words to search for. It stays under the results, so that going back leads to the words. */
export const LibrarySearchScreen = () => (
  <Screen title={text("book_list_search")}>
    <SearchField
      autoFocus
      onSubmit={(words) => {
        if (words) void pushScreenRoute("LibrarySearchResultsScreen", words);
      }}
    />
  </Screen>
);
