import { RequestHolder } from "../../../core/state/request_holder";
import { text } from "../../../l10n/texts";
import { useRoute } from "../../../ui/screen/route_context";
import { Screen } from "../../../ui/screen/screen";
import { useHolder } from "../../../ui/screen/use_holder";
import { CategoryBrowser } from "../categories/category_browser";
import { ContentRepository } from "../content_repository";
import type { ContentCategory } from "../records/content_category";
import type { ContentKind } from "../records/content_kind";

export interface CategoryPickerArguments {
  /** Offers the categories of this kind alone. */
  readonly kind?: ContentKind;
}

/** Lets the user choose the category to search in. */
export function CategoryPickerScreen({ args: { kind } }: { args: CategoryPickerArguments }) {
  const route = useRoute<ContentCategory>();
  const categories = useHolder(
    () => new RequestHolder((signal) => new ContentRepository().readCategories(kind, false, signal)),
  );
  return (
    <Screen title={text("advancedSearch")}>
      <CategoryBrowser categories={categories} onOpen={route.close} />
    </Screen>
  );
}
