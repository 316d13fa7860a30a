import { useState } from "react";
import { text } from "../../../l10n/texts";
import { EmptyView } from "../../../ui/feedback/empty_view";
import { SearchField } from "../../../ui/inputs/search_field";
import { Screen } from "../../../ui/screen/screen";
import { ContentTabs } from "../content_tabs";
import type { ContentKindArguments } from "../kind_tabs/content_kind_tabs_page";

/** Searches the titles of the contents, of all kinds or of one. */
export function ContentSearchScreen({ args }: { args?: ContentKindArguments }) {
  const [kind, setKind] = useState(args?.kind);
  const [query, setQuery] = useState("");
  return (
    <Screen
      title={
        <SearchField
          flush
          autoFocus
          submitLabel={text("search")}
          onSubmit={(wanted) => setQuery(wanted.trim())}
          onClear={() => setQuery("")}
        />
      }
    >
      {query === "" ? (
        <EmptyView icon="search_2" message={text("search_something")} />
      ) : (
        <ContentTabs selected={kind} onSelect={setKind} filter={{ query }} />
      )}
    </Screen>
  );
}
