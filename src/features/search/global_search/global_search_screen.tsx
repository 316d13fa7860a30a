import { text as translate } from "../../../l10n/texts";
import { showToastMessage } from "../../../ui/feedback/toast";
import { SearchField } from "../../../ui/inputs/search_field";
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
  const { query, filters } = useHolderState(holder);

  const search = (wanted: string) => {
    if (!holder.search(wanted) && wanted.trim()) showToastMessage("برای جستجو دست‌کم دو حرف بنویسید.");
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
          onSubmit={search}
          onClear={() => holder.clear()}
        />
      }
    >
      <div className={styles.page}>
        <FilterBar
          filters={filters}
          onChange={(changed) => holder.setFilters(changed)}
          onOpen={openAdvancedSearch}
        />
        {query === "" ? (
          <NothingSearched />
        ) : (
          <SearchResults holder={holder} onOpenAdvancedSearch={openAdvancedSearch} />
        )}
      </div>
    </Screen>
  );
}
