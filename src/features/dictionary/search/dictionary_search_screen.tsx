import type { ReactNode } from "react";
import { text } from "../../../l10n/texts";
import { EmptyView } from "../../../ui/feedback/empty_view";
import { LoadedView } from "../../../ui/feedback/loaded_view";
import { SearchField } from "../../../ui/inputs/search_field";
import { Tabs } from "../../../ui/inputs/tabs";
import { List } from "../../../ui/lists/list";
import { ListPage } from "../../../ui/lists/list_page";
import { ResultsHeader } from "../../../ui/lists/results_header";
import { Screen } from "../../../ui/screen/screen";
import { useHolder } from "../../../ui/screen/use_holder";
import { renderSubject, subjectKey } from "../subject_row";
import { renderWord, wordKey } from "../word_row";
import { DictionarySearchHolder } from "./dictionary_search_holder";

/** Searches the words and the subjects of the dictionary. */
export function DictionarySearchScreen() {
  const holder = useHolder(() => new DictionarySearchHolder());
  const search = (typed: string) => void holder.search(typed);
  return (
    <Screen title={text("dictionary_search")}>
      <ListPage head={<SearchField flush autoFocus onTextChange={search} onSubmit={search} />}>
        <LoadedView holder={holder}>
          {({ query, words, subjects }) => (
            <Tabs
              inset={22}
              label={text("dictionary_search")}
              tabs={[
                {
                  title: text("by_letter"),
                  content: (
                    <Results
                      query={query}
                      label={text("by_letter")}
                      items={words}
                      itemKey={wordKey}
                      renderItem={renderWord}
                    />
                  ),
                },
                {
                  title: text("by_subject"),
                  content: (
                    <Results
                      query={query}
                      label={text("by_subject")}
                      items={subjects}
                      itemKey={subjectKey}
                      renderItem={renderSubject}
                    />
                  ),
                },
              ]}
            />
          )}
        </LoadedView>
      </ListPage>
    </Screen>
  );
}

interface ResultsProps<Item> {
  query: string;
  label: string;
  items: readonly Item[];
  itemKey: (item: Item) => number;
  renderItem: (item: Item) => ReactNode;
}

function Results<Item>({ query, ...list }: ResultsProps<Item>) {
  if (query === "") return null;
  if (list.items.length === 0) return <EmptyView icon="search_2" message={text("no_search_results")} />;
  return (
    <List
      key={query}
      {...list}
      gap={10}
      inset={22}
      rowHeight={64}
      header={<ResultsHeader words={query} count={list.items.length} />}
    />
  );
}
