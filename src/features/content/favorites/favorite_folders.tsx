import { useState } from "react";
import { pushScreenRoute } from "../../../core/navigation/navigation";
import { type TextKey, text } from "../../../l10n/texts";
import { Icon, type IconName } from "../../../ui/controls/icon";
import { Text } from "../../../ui/controls/text";
import { EmptyView } from "../../../ui/feedback/empty_view";
import { List } from "../../../ui/lists/list";
import { PagedItems } from "../../../ui/lists/paged_items";
import { PagedList } from "../../../ui/lists/paged_list";
import { Placeholder } from "../../../ui/lists/placeholder";
import { ImageCard } from "../../../ui/media/image_card";
import { useBackGuard } from "../../../ui/screen/route_context";
import { useHolder, useHolderState } from "../../../ui/screen/use_holder";
import { ContentRepository } from "../content_repository";
import type { ContentKind } from "../records/content_kind";
import type { FavoriteFolder } from "../records/favorite_folder";
import styles from "./favorite_folders.module.css";
import { FolderCard } from "./folder_card";
import { useBookmarkChanges } from "./use_bookmark_changes";

type Folders = readonly FavoriteFolder[];

const emptyViews: Partial<Record<ContentKind["name"], readonly [icon: IconName, message: TextKey]>> = {
  video: ["video", "noVideoFavorites"],
  audio: ["sound", "noAudioFavorites"],
  photo: ["image", "noPhotoFavorites"],
  text: ["file", "noTextFavorites"],
  files: ["file", "noFileFavorites"],
};

/** Folders of these kinds stay when the last content has left them. */
const lastingKinds: readonly string[] = ["photo", "files"];

const withoutContent = (folders: Folders, id: number): Folders =>
  folders.map((folder) => ({ ...folder, contents: folder.contents.filter((content) => content.id !== id) }));
const withoutEmpty = (folders: Folders): Folders => folders.filter(({ contents }) => contents.length > 0);
const removeWithFolder = (folders: Folders, id: number) => withoutEmpty(withoutContent(folders, id));

interface FavoriteFoldersProps {
  kind: ContentKind;
  /** Whether the user sees it: only then does the system's back close an open folder. */
  active: boolean;
}

/** The contents of one kind that the user has bookmarked, in a folder for each category. */
export function FavoriteFolders({ kind, active }: FavoriteFoldersProps) {
  const isLasting = lastingKinds.includes(kind.name);
  const pages = useHolder(
    () =>
      new PagedItems<FavoriteFolder>(
        async (_, signal) => {
          const folders = await new ContentRepository().readFavorites(kind, signal);
          return { items: isLasting ? folders : withoutEmpty(folders) };
        },
        0,
        ({ id }) => id,
      ),
  );
  useBookmarkChanges(pages, "content", isLasting ? withoutContent : removeWithFolder);
  const folders = useHolderState(pages).items;
  const [chosen, setChosen] = useState({ id: 0, isOpen: false });
  const place = folders.findIndex(({ id }) => id === chosen.id);
  const open = chosen.isOpen ? folders[place] : undefined;
  useBackGuard(active && open !== undefined, () => setChosen({ ...chosen, isOpen: false }));

  if (open) return <OpenFolder folder={open} kind={kind} />;
  const [icon, message] = emptyViews[kind.name]!;
  return (
    <PagedList
      pages={pages}
      label={text(kind.name)}
      columns={2}
      gap={20}
      columnGap={10}
      inset={22}
      rowHeight={190}
      startAt={place < 0 ? undefined : place}
      renderItem={(folder) => (
        <FolderCard folder={folder} kind={kind} onPress={() => setChosen({ id: folder.id, isOpen: true })} />
      )}
      placeholder={<Placeholder shape="imageCard" />}
      empty={<EmptyView icon={icon} iconSize={60} iconColor="var(--icon-grey)" message={text(message)} />}
    />
  );
}

function OpenFolder({ folder: { name, contents }, kind }: { folder: FavoriteFolder; kind: ContentKind }) {
  return (
    <div className={styles.folder}>
      <div className={styles.name}>
        <Icon name="folder" size={20} color="var(--accent-teal)" />
        <Text as="h2" size={14} weight={700} color="title" lines={1}>
          {name}
        </Text>
      </div>
      <List
        items={contents}
        itemKey={({ id }) => id}
        label={name}
        columns={3}
        gap={20}
        columnGap={10}
        inset={22}
        rowHeight={165}
        renderItem={({ id, title, image }) => (
          <ImageCard
            src={image}
            title={title}
            badge={kind}
            onPress={() => pushScreenRoute("content_details", { id })}
          />
        )}
      />
    </div>
  );
}
