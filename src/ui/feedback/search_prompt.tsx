import { text } from "../../l10n/texts";
import { EmptyView } from "./empty_view";

/** Stands in the place of the results until something is searched for. */
export const SearchPrompt = () => <EmptyView icon="search_2" message={text("search_something")} />;
