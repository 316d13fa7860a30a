import { pushScreenRoute } from "../../../core/navigation/navigation";
import { text } from "../../../l10n/texts";
import { ToolBar } from "../../../ui/controls/tool_bar";
import { ToolButton } from "../../../ui/controls/tool_button";
import { runIfLoggedIn } from "../../../ui/feedback/run_if_logged_in";
import { FontTool } from "../../../ui/font_settings/font_tool";
import { type ItemRef, MarkTool, type ShownMark } from "../../reactions";
import type { ContentDetails } from "../records/content_details";
import { showContentDownloads } from "./show_content_downloads";
import { WordCard } from "./word_card";

interface ContentToolsProps {
  item: ItemRef;
  details: ContentDetails;
  like: ShownMark;
  bookmark: ShownMark;
  onChooseFont: () => unknown;
}

/** What can be done with a content, at the foot of its page. */
export function ContentTools({ item, details, like, bookmark, onChooseFont }: ContentToolsProps) {
  const openComments = () =>
    runIfLoggedIn(() =>
      pushScreenRoute("CommentsScreen", {
        ...item,
        title: text("content_comments"),
        header: <WordCard word={details.title} />,
      }),
    );
  return (
    <ToolBar>
      <ToolButton icon="download" label={text("download")} onPress={() => showContentDownloads(details)} />
      <MarkTool mark="bookmark" shown={bookmark} />
      <FontTool onPress={onChooseFont} />
      <ToolButton icon="comment" label={text("comments")} onPress={openComments} />
      <MarkTool mark="like" shown={like} />
    </ToolBar>
  );
}
