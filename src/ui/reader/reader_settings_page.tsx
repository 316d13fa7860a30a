import type { ReactNode } from "react";
import { text } from "../../l10n/texts";
import { GradientButton } from "../controls/gradient_button";
import { Screen } from "../screen/screen";
import { NightModeRow } from "../settings/night_mode_row";
import styles from "./reader_settings.module.css";

interface ReaderSettingsPageProps {
  title: string;
  /** The cards under the switch for the night. What is chosen on them counts once it is saved. */
  children: ReactNode;
  onSave: () => unknown;
}

/** The settings of a reader. A tap on the player's bar would open another one over that which lies below. */
export const ReaderSettingsPage = ({ title, children, onSave }: ReaderSettingsPageProps) => (
  <Screen
    title={title}
    hidesPlayer
    footer={
      <div className={styles.footer}>
        <GradientButton label={text("save_settings")} onPress={onSave} />
      </div>
    }
  >
    <div className={styles.page}>
      <NightModeRow />
      {children}
    </div>
  </Screen>
);
