import { text } from "../../l10n/texts";
import { Text } from "../../ui/controls/text";
import { availableFontFamilies } from "../../ui/font_settings/font_families";
import { FontFields } from "../../ui/font_settings/font_fields";
import { useHolder, useHolderState } from "../../ui/screen/use_holder";
import { SettingsCard } from "../../ui/settings/settings_card";
import { ContentFontHolder } from "./content_font_holder";
import styles from "./content_font_section.module.css";

/** The font of the app's contents. */
export function ContentFontSection() {
  const holder = useHolder(() => new ContentFontHolder());
  return (
    <SettingsCard>
      <div className={styles.title}>
        <Text as="h2" size={14} weight={700} color="title">
          {text("contentFontSettings")}
        </Text>
      </div>
      <FontFields
        page
        familyHint={text("fontSelect")}
        settings={useHolderState(holder)}
        families={availableFontFamilies()}
        onChange={(settings) => holder.change(settings)}
      />
    </SettingsCard>
  );
}
