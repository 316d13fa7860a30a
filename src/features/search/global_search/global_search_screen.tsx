import { useRef, useState } from "react";
import { text as translate } from "../../../l10n/texts";
import { SearchField } from "../../../ui/inputs/search_field";
import { SearchHistoryHolder } from "../../../ui/lists/search_history_holder";
import { Screen } from "../../../ui/screen/screen";
import { useHolder, useHolderState } from "../../../ui/screen/use_holder";
import { chooseSections } from "../filter/choose_sections";
import { FilterBar } from "../filter/filter_bar";
import { GlobalSearchHolder } from "./global_search_holder";
import styles from "./global_search_screen.module.css";
import { NothingSearched } from "./nothing_searched";
import { SearchResults } from "./search_results";

/** Searches the whole app at once, or the sections that the user chooses. */
export function GlobalSearchScreen() {
  const holder = useHolder(() => new GlobalSearchHolder());
  const history = useHolder(() => new SearchHistoryHolder());
  const page = useRef<HTMLDivElement>(null);
  const [text, setText] = useState("");
  const { query, filters } = useHolderState(holder);

  const search = (wanted: string) => {
    if (!holder.search(wanted)) return;
    page.current?.scrollIntoView();
    void history.add(wanted.trim());
  };
  const openAdvancedSearch = async () => {
    const chosen = await chooseSections(filters);
    if (chosen) holder.setFilters(chosen);
  };

  return (
    <Screen
      name={translate("search")}
      title={
        <SearchField
          flush
          autoFocus
          submitLabel={translate("search")}
          text={text}
          onTextChange={setText}
          onSubmit={search}
          onClear={() => holder.clear()}
        />
      }
    >
      <div ref={page} className={styles.page}>
        <FilterBar
          filters={filters}
          onChange={(changed) => holder.setFilters(changed)}
          onOpen={openAdvancedSearch}
        />
        {query === "" ? (
          <NothingSearched
            history={history}
            onChoose={(keyword) => {
              setText(keyword);
              search(keyword);
            }}
          />
        ) : (
          <SearchResults holder={holder} onOpenAdvancedSearch={openAdvancedSearch} />
        )}
      </div>
    </Screen>
  );
}
