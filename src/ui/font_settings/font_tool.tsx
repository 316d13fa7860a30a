import { text } from "../../l10n/texts";
import { ToolButton } from "../controls/tool_button";

/** Lets the user choose the font of what a page shows. */
export const FontTool = ({ onPress }: { onPress: () => unknown }) => (
  <ToolButton icon="document_2" label={text("font")} onPress={onPress} />
);
