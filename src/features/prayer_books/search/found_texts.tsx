import { text } from "../../../l10n/texts";
import { EmptyView } from "../../../ui/feedback/empty_view";
import { PagedItems } from "../../../ui/lists/paged_items";
import { PagedList } from "../../../ui/lists/paged_list";
import { Placeholder } from "../../../ui/lists/placeholder";
import { ResultsHeader } from "../../../ui/lists/results_header";
import { useHolder, useHolderState } from "../../../ui/screen/use_holder";
import { PrayerRow, prayerKey } from "../lists/prayer_row";
import type { PrayerListItem } from "../records/book_part";
import { searchTitles } from "../sources/search_book";
import type { SearchedTexts } from "../sources/searched_texts";

interface FoundTextsProps {
  texts: SearchedTexts;
  /** Without any, nothing is searched. */
  words: string;
}

/** The texts whose titles hold the words. */
export const FoundTexts = ({ texts, words }: FoundTextsProps) =>
  words !== "" && <Results key={words} texts={texts} words={words} />;

function Results({ texts, words }: FoundTextsProps) {
  const pages = useHolder(
    () =>
      new PagedItems<PrayerListItem>(
        (page, signal) => searchTitles(texts, words, page, signal),
        1,
        prayerKey,
      ),
  );
  const { items, hasNext } = useHolderState(pages);
  return (
    <PagedList
      pages={pages}
      label={text("search_result_2")}
      gap={10}
      inset={22}
      rowHeight={62}
      header={items.length > 0 && <ResultsHeader words={words} count={hasNext ? undefined : items.length} />}
      placeholder={<Placeholder shape="favorite" />}
      empty={<EmptyView icon="search_2" message={text("no_search_results")} />}
      renderItem={(item) => (
        <PrayerRow
          kind={texts.kind}
          item={item}
          book={texts.kind === "pray" ? texts.collection : undefined}
        />
      )}
    />
  );
}
