import { text } from "../../../l10n/texts";
import { ToolButton } from "../../../ui/controls/tool_button";
import { showBottomSheet } from "../../../ui/feedback/bottom_sheet";
import { showToastMessage } from "../../../ui/feedback/toast";
import { FontTool } from "../../../ui/font_settings/font_tool";
import { RecitationChoiceRow } from "../../../ui/reader/recitation_choice_row";
import { RecitationGroup } from "../../../ui/reader/recitation_group";
import { RoundPlayButton } from "../../media";
import { type ServerQuranPage, serverPageTitle } from "./server_quran_page";
import type { ShownRecitation } from "./use_page_recitation";

interface ServerPageToolsProps {
  page: ServerQuranPage;
  recitation: ShownRecitation;
  /** The page's bookmark. */
  mark: { readonly isSet: boolean; readonly isWorking?: boolean; readonly toggle: () => unknown };
  onChooseFonts: () => unknown;
}

/** What can be done with a page that the service has given. */
export const ServerPageTools = ({ page, recitation, mark, onChooseFonts }: ServerPageToolsProps) => (
  <>
    <ToolButton
      icon="person"
      label={text("select_reciter")}
      disabled={page.recitations.length === 0}
      onPress={() => showReciters(page, recitation)}
    />
    <ToolButton
      icon="copy"
      label={text("copy_text")}
      onPress={() => showToastMessage(text("to_copy_text"))}
    />
    <ToolButton
      icon={mark.isSet ? "bookmark_fill" : "bookmark"}
      iconColor={mark.isSet ? "var(--accent-teal)" : undefined}
      label={text("favorite")}
      disabled={mark.isWorking}
      onPress={mark.toggle}
    />
    <FontTool onPress={onChooseFonts} />
    <RoundPlayButton
      item={recitation.item}
      onPress={
        recitation.item ? undefined : () => showToastMessage(`${serverPageTitle(page)} ${text("no_reciter")}`)
      }
    />
  </>
);

const showReciters = (page: ServerQuranPage, { chosen, choose }: ShownRecitation) =>
  showBottomSheet(
    (sheet) => (
      <RecitationGroup title={text("select_reciter")}>
        {page.recitations.map((recitation) => (
          <RecitationChoiceRow
            key={recitation.id}
            name={recitation.reciter}
            selected={recitation.id === chosen?.id}
            onSelect={() => {
              sheet.close();
              return choose(recitation);
            }}
          />
        ))}
      </RecitationGroup>
    ),
    { label: text("select_reciter") },
  );
