import { text } from "../../../l10n/texts";
import { Screen } from "../../../ui/screen/screen";
import { useHolder } from "../../../ui/screen/use_holder";
import { ContentGrid } from "../content_grid";
import type { ContentFilter } from "../content_repository";
import { createContentList } from "../create_content_list";

/** The contents that a filter lets through. */
export function FilteredContentsScreen({ args }: { args: ContentFilter }) {
  const pages = useHolder(() => createContentList(args));
  return (
    <Screen title={text("filter_result_content")}>
      <ContentGrid
        pages={pages}
        label={text("filter_result_content")}
        emptyMessage={text("filter_has_no_result")}
      />
    </Screen>
  );
}
