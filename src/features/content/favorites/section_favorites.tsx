import { text } from "../../../l10n/texts";
import { EmptyView } from "../../../ui/feedback/empty_view";
import { PagedItems } from "../../../ui/lists/paged_items";
import { PagedList } from "../../../ui/lists/paged_list";
import { Placeholder } from "../../../ui/lists/placeholder";
import { useHolder } from "../../../ui/screen/use_holder";
import { SectionChoice } from "../section_choice";
import type { SectionItem } from "../section_item";
import { type FavoriteSection, favoriteSections, readFavorites } from "./favorite_sections";
import { useBookmarkChanges } from "./use_bookmark_changes";

/** What the user has bookmarked in the app's other parts, one part at a time. */
export const SectionFavorites = () => (
  <SectionChoice sections={favoriteSections} nameOf={({ name }) => text(name)}>
    {(section) => <FavoriteList key={section.kind} section={section} />}
  </SectionChoice>
);

function FavoriteList({ section }: { section: FavoriteSection }) {
  const pages = useHolder(
    () =>
      new PagedItems<SectionItem>(
        async (page, signal) => {
          const items = await readFavorites(section, page, signal);
          return { items, next: section.isWhole ? undefined : page + 1 };
        },
        1,
        ({ id }) => id,
      ),
  );
  useBookmarkChanges(pages, section.kind, withoutFavorite);
  return (
    <PagedList
      pages={pages}
      label={text(section.name)}
      gap={10}
      inset={22}
      rowHeight={65}
      renderItem={({ card }) => card}
      placeholder={<Placeholder shape="wordRow" />}
      empty={
        <EmptyView
          icon="bookmark"
          iconSize={60}
          iconColor="var(--icon-grey)"
          message={text(section.emptyMessage)}
        />
      }
    />
  );
}

const withoutFavorite = (favorites: readonly SectionItem[], id: number) =>
  favorites.filter((favorite) => favorite.id !== id);
