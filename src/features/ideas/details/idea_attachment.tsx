import { text } from "../../../l10n/texts";
import { Pressable } from "../../../ui/controls/pressable";
import { FileTile } from "../../../ui/media/file_tile";
import { showGallery } from "../../../ui/media/gallery";
import { Picture } from "../../../ui/media/picture";
import { detectAttachmentKind, showAttachmentListSheet } from "../../files";
import { InlineVideoPlayer, MediaItemPlayerView } from "../../media/index";
import type { Idea } from "../records/idea";

interface IdeaMediaProps {
  idea: Idea;
  /** The screen that the player's bar leads back to. */
  page: "IdeaDetailsScreen" | "MyIdeaDetailsScreen";
}

/** The picture, video or sound that belongs to an idea. */
export function IdeaMedia({ idea: { id, title, path }, page }: IdeaMediaProps) {
  if (path === undefined) return null;
  switch (detectAttachmentKind(path)) {
    case "video":
      return <InlineVideoPlayer link={path} />;
    case "image":
      return (
        <Pressable radius={20} aria-label={title} onPress={() => showGallery([path])}>
          <Picture src={path} alt={title} radius={20} grounded />
        </Pressable>
      );
    case "sound":
      return (
        <MediaItemPlayerView
          item={{
            link: path,
            title,
            picture: "/images/app_icon.svg",
            kind: "idea",
            page: { screen: page, values: { id } },
          }}
        />
      );
    default:
      return null;
  }
}

/** The file of another kind that belongs to an idea, for download. */
export function IdeaFile({ idea: { title, path } }: { idea: Idea }) {
  if (path === undefined || detectAttachmentKind(path) !== "file") return null;
  const kind = /\.pdf$/i.test(path) ? "pdf" : "other";
  const file = { title: `${text("idea_attachment")} ${title}`, address: path, kind } as const;
  const open = () =>
    showAttachmentListSheet({ folder: "ideas", files: [file], title: text("download_attachment") });
  return <FileTile file={file} onPress={open} />;
}
