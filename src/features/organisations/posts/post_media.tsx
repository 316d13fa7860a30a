import { HtmlText } from "../../../ui/controls/html_text";
import { Picture } from "../../../ui/media/picture";
import { InlineVideoPlayer, PostAudioPlayerRow } from "../../media/index";
import type { OrganisationPost } from "../records/organisation_post";

/** The picture, video, sound or text of a post. */
export function PostMedia({ post: { id, title, kind, author, cover, file } }: { post: OrganisationPost }) {
  if (!file) return null;
  const { path, thumbnail, description } = file;
  if (kind === "text") return <HtmlText html={description ?? ""} />;
  if (kind === "picture") return <Picture src={path} alt={title} ratio={1} radius={20} grounded />;
  if (!path) return null;
  if (kind === "video") return <InlineVideoPlayer link={path} cover={thumbnail ?? cover} inPost />;
  return (
    <PostAudioPlayerRow
      item={{
        link: path,
        title,
        subtitle: author.name,
        picture: cover,
        kind: "organization",
        page: { screen: "PortalPostsViewerScreen", values: { postIds: [id], title } },
      }}
    />
  );
}
