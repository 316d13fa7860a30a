import { text } from "../../l10n/texts";
import { ToolButton } from "../controls/tool_button";
import type { FontSettings } from "./font_settings";
import { showFontDialog } from "./show_font_dialog";

interface FontToolProps {
  font: FontSettings;
  onChange: (font: FontSettings) => void;
}

/** Lets the user choose the font of a page's text, which shows each change at once. */
export function FontTool({ font, onChange }: FontToolProps) {
  const open = () => {
    const change = ({ text: changed }: { text: FontSettings }) => onChange(changed);
    showFontDialog({ fonts: { text: font }, onChange: change, onSave: change });
  };
  return <ToolButton icon="document_2" label={text("font")} onPress={open} />;
}
