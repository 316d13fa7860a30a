import { text } from "../../../l10n/texts";
import { Screen } from "../../../ui/screen/screen";
import { BookGrid } from "../book_grid";
import type { BookQuery } from "../library_repository";

export const LibraryFilterResultsScreen = ({ args: query }: { args: BookQuery }) => (
  <Screen title={text("filter_result")}>
    <BookGrid query={query} label={text("filter_result")} />
  </Screen>
);
