import { pushScreenRoute } from "../../../core/navigation/navigation";
import { text } from "../../../l10n/texts";
import { SearchWordsScreen } from "../../../ui/lists/search_words_screen";
import type { DoubtSearchArguments } from "./doubt_search_arguments";

export const DoubtSearchScreen = ({ args }: { args: DoubtSearchArguments | undefined }) => (
  <SearchWordsScreen
    title={text("doubt_search")}
    onSearch={(words) => pushScreenRoute("DoubtSearchResultsScreen", { ...args, words })}
  />
);
