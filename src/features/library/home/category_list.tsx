import { pushScreenRoute } from "../../../core/navigation/navigation";
import { RequestHolder } from "../../../core/state/request_holder";
import { text } from "../../../l10n/texts";
import { EmptyView } from "../../../ui/feedback/empty_view";
import { LoadedView } from "../../../ui/feedback/loaded_view";
import { List } from "../../../ui/lists/list";
import { Placeholder } from "../../../ui/lists/placeholder";
import { Repeat } from "../../../ui/lists/repeat";
import { Row } from "../../../ui/lists/row";
import { useHolder } from "../../../ui/screen/use_holder";
import { LibraryRepository } from "../library_repository";

export function CategoryList() {
  const categories = useHolder(
    () => new RequestHolder((signal) => new LibraryRepository().readCategories(signal)),
  );
  return (
    <LoadedView
      holder={categories}
      placeholder={
        <Repeat count={8} gap={10} inset={22}>
          <Placeholder shape="countRow" />
        </Repeat>
      }
    >
      {(found) =>
        found.length === 0 ? (
          <EmptyView message={text("no_category_selected")} />
        ) : (
          <List
            label={text("all_categories")}
            items={found}
            itemKey={({ id }) => id}
            renderItem={(category) => (
              <Row
                icon="book_library"
                title={category.name}
                trailing={
                  category.bookCount === undefined
                    ? undefined
                    : `${category.bookCount} ${text("book_available")}`
                }
                onPress={() => pushScreenRoute("LibraryCategoryScreen", category)}
              />
            )}
            gap={10}
            inset={22}
          />
        )
      }
    </LoadedView>
  );
}
