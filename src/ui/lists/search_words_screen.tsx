import type { ReactNode } from "react";
import { SearchField } from "../inputs/search_field";
import { Screen } from "../screen/screen";
import { ListPage } from "./list_page";

interface SearchWordsScreenProps {
  title: string;
  /** Opens the results. */
  onSearch: (words: string) => unknown;
  onType?: (typed: string) => unknown;
  /** What is offered under the field, such as earlier searches. */
  children?: ReactNode;
}

/** Asks what to search for. It stays under the results, so that going back leads to the words. */
export const SearchWordsScreen = ({ title, onSearch, onType, children }: SearchWordsScreenProps) => (
  <Screen title={title}>
    <ListPage
      head={
        <SearchField
          flush
          autoFocus
          onChange={onType}
          onClear={() => onType?.("")}
          onSubmit={(typed) => {
            if (typed.trim()) void onSearch(typed.trim());
          }}
        />
      }
    >
      {children}
    </ListPage>
  </Screen>
);
