import { pushScreenRoute } from "../../../core/navigation/navigation";
import { text } from "../../../l10n/texts";
import { ToolBar } from "../../../ui/controls/tool_bar";
import { ToolButton } from "../../../ui/controls/tool_button";
import { runIfLoggedIn } from "../../../ui/feedback/run_if_logged_in";
import { showToastMessage } from "../../../ui/feedback/toast";
import { FontTool } from "../../../ui/font_settings/font_tool";
import { MarkTool, useMark } from "../../reactions";
import type { Idea } from "../records/idea";
import { IdeaHead } from "./idea_head";

interface IdeaToolsProps {
  idea: Idea;
  onChooseFont: () => unknown;
}

/** What can be done with an idea, at the foot of its page. */
export function IdeaTools({ idea, onChooseFont }: IdeaToolsProps) {
  const item = { kind: "idea", id: idea.id } as const;
  const like = useMark("like", item);
  const bookmark = useMark("bookmark", item);
  const openComments = () =>
    runIfLoggedIn(() =>
      pushScreenRoute("CommentsScreen", {
        ...item,
        title: text("idea_comments"),
        header: <IdeaHead idea={idea} />,
      }),
    );
  return (
    <ToolBar>
      <ToolButton
        icon="copy"
        label={text("copy_text")}
        onPress={() => showToastMessage(text("to_copy_text"))}
      />
      <ToolButton icon="comment" label={text("comments")} onPress={openComments} />
      <MarkTool mark="bookmark" shown={bookmark} />
      <FontTool onPress={onChooseFont} />
      <MarkTool mark="like" shown={like} disabled={idea.status === 0} />
    </ToolBar>
  );
}
