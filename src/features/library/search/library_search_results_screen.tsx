import { text } from "../../../l10n/texts";
import { NothingFound } from "../../../ui/feedback/nothing_found";
import { Screen } from "../../../ui/screen/screen";
import { BookGrid } from "../book_grid";

/** The books that some words were found in. */
export function LibrarySearchResultsScreen({ args: words }: { args: string }) {
  const title = `${text("search_result")} "${words}"`;
  return (
    <Screen title={title}>
      <BookGrid query={{ sort: "newest", words }} label={title} empty={<NothingFound />} />
    </Screen>
  );
}
