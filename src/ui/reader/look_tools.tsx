import type { SettingsKey } from "../../core/settings/settings_keys";
import { text } from "../../l10n/texts";
import { ToolButton } from "../controls/tool_button";
import { FontTool } from "../font_settings/font_tool";
import type { HeldLook, PassageFonts } from "./use_reader_look";

interface ShownPart {
  /** The setting that keeps whether it is shown. */
  readonly key: SettingsKey;
  /** The text has none. */
  readonly disabled?: boolean;
}

interface LookToolsProps {
  look: HeldLook<PassageFonts & { readonly showsTranslation: boolean; readonly showsExegesis: boolean }>;
  translation: ShownPart;
  exegesis?: ShownPart;
}

/** A reader's tools that change how its text looks. */
export const LookTools = ({
  look: { look, writeFlag, chooseFonts },
  translation,
  exegesis,
}: LookToolsProps) => (
  <>
    <ToolButton
      icon="edit_2"
      label={text("translate")}
      active={look.showsTranslation}
      disabled={translation.disabled}
      onPress={() => writeFlag(translation.key, !look.showsTranslation)}
    />
    {exegesis && (
      <ToolButton
        icon="receipt_search"
        label={text("exegesis")}
        active={look.showsExegesis}
        activeIconColor="var(--exegesis-icon)"
        disabled={exegesis.disabled}
        onPress={() => writeFlag(exegesis.key, !look.showsExegesis)}
      />
    )}
    <FontTool onPress={chooseFonts} />
  </>
);
