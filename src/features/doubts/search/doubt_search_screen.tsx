import { pushScreenRoute } from "../../../core/navigation/navigation";
import { text } from "../../../l10n/texts";
import { SearchField } from "../../../ui/inputs/search_field";
import { Screen } from "../../../ui/screen/screen";
import type { DoubtSearchArguments } from "./doubt_search_arguments";

/** Asks what to search for. It stays under the results, so that going back leads to the words. */
export const DoubtSearchScreen = ({ args }: { args: DoubtSearchArguments | undefined }) => (
  <Screen title={text("doubt_search")}>
    <SearchField
      autoFocus
      onSubmit={(typed) => {
        if (typed.trim()) void pushScreenRoute("DoubtSearchResultsScreen", { ...args, words: typed.trim() });
      }}
    />
  </Screen>
);
