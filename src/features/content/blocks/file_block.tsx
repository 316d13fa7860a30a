import { BlockTitle } from "../../../ui/media/block_title";
import { FileGroup } from "../../../ui/media/file_group";
import { FileTile } from "../../../ui/media/file_tile";
import { showAttachmentListSheet } from "../../files";
import type { FileBlock as Files } from "../records/content_block";

/** Files to download, alone or as a group. */
export function FileBlock({ block: { title, isGroup, entries: files } }: { block: Files }) {
  const open = () => showAttachmentListSheet({ folder: "Content", files });
  if (isGroup) return <FileGroup title={title} files={files} onPress={open} />;
  return (
    <div>
      <BlockTitle>{title}</BlockTitle>
      <FileTile file={files[0]!} onPress={open} />
    </div>
  );
}
