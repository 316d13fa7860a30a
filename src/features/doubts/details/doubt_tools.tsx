import { pushScreenRoute } from "../../../core/navigation/navigation";
import { text } from "../../../l10n/texts";
import { ToolBar } from "../../../ui/controls/tool_bar";
import { ToolButton } from "../../../ui/controls/tool_button";
import { runIfLoggedIn } from "../../../ui/feedback/run_if_logged_in";
import { FontTool } from "../../../ui/font_settings/font_tool";
import { showDownloadSheet } from "../../files";
import { MarkTool, useMark } from "../../reactions";
import { QuestionCard } from "../list/doubt_card";
import type { Doubt } from "../records/doubt";

interface DoubtToolsProps {
  doubt: Doubt;
  onChooseFont: () => unknown;
}

/** What can be done with a question and its answer, at the foot of its page. */
export function DoubtTools({ doubt, onChooseFont }: DoubtToolsProps) {
  const { id, voice, smallVoice, isPublished } = doubt;
  const item = { kind: "doubt", id } as const;
  const like = useMark("like", item);
  const bookmark = useMark("bookmark", item);
  const download = () =>
    showDownloadSheet({
      folder: "doubts",
      bundle: {
        link: voice!,
        title: doubt.question,
        description: `${text("download_reply")}: ${doubt.question}`,
        kind: "Sound",
        entries: [
          ...(smallVoice ? [{ link: smallVoice, quality: 128 }] : []),
          { link: voice!, quality: 320 },
        ],
      },
      openWhenComplete: true,
    });
  const openComments = () =>
    runIfLoggedIn(() =>
      pushScreenRoute("CommentsScreen", {
        ...item,
        title: text("doubt_comments"),
        header: <QuestionCard doubt={doubt} />,
      }),
    );
  return (
    <ToolBar>
      <ToolButton icon="download" label={text("download")} disabled={!voice} onPress={download} />
      <ToolButton icon="comment" label={text("comments")} disabled={!isPublished} onPress={openComments} />
      <MarkTool mark="bookmark" shown={bookmark} disabled={!isPublished} />
      <FontTool onPress={onChooseFont} />
      <MarkTool mark="like" shown={like} disabled={!isPublished} />
    </ToolBar>
  );
}
