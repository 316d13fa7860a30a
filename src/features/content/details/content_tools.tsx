import { pushScreenRoute } from "../../../core/navigation/navigation";
import { text } from "../../../l10n/texts";
import { StackedCard } from "../../../ui/controls/stacked_card";
import { ToolButton } from "../../../ui/controls/tool_button";
import { runIfLoggedIn } from "../../../ui/feedback/run_if_logged_in";
import type { FontSettings } from "../../../ui/font_settings/font_settings";
import { showFontDialog } from "../../../ui/font_settings/show_font_dialog";
import type { ShownMark } from "../marks/use_mark";
import type { ContentDetails } from "../records/content_details";
import type { ItemRef } from "../records/item_ref";
import styles from "./content_tools.module.css";
import { showContentDownloads } from "./show_content_downloads";
import { WordCard } from "./word_card";

interface ContentToolsProps {
  item: ItemRef;
  details: ContentDetails;
  like: ShownMark;
  bookmark: ShownMark;
  font: FontSettings;
  onChangeFont: (font: FontSettings) => void;
}

/** What can be done with a content, at the foot of its page. */
export function ContentTools({ item, details, like, bookmark, font, onChangeFont }: ContentToolsProps) {
  const openFontDialog = () => {
    const change = ({ text: changed }: { text: FontSettings }) => onChangeFont(changed);
    showFontDialog({ fonts: { text: font }, onChange: change, onSave: change });
  };
  const openComments = () =>
    runIfLoggedIn(() =>
      pushScreenRoute("CommentsScreen", {
        ...item,
        title: text("content_comments"),
        header: <WordCard word={details.title} />,
      }),
    );
  return (
    <div className={styles.bar}>
      <StackedCard>
        <ToolButton icon="download" label={text("download")} onPress={() => showContentDownloads(details)} />
        <ToolButton
          icon={bookmark.isSet ? "bookmark_fill" : "bookmark"}
          label={text("favorite")}
          active={bookmark.isSet}
          busy={bookmark.isWorking}
          onPress={bookmark.toggle}
        />
        <ToolButton icon="document_2" label={text("font")} onPress={openFontDialog} />
        <ToolButton icon="comment" label={text("comments")} onPress={openComments} />
        <ToolButton
          icon={like.isSet ? "like_fill" : "like_face"}
          label={text("like")}
          active={like.isSet}
          busy={like.isWorking}
          onPress={like.toggle}
        />
      </StackedCard>
    </div>
  );
}
