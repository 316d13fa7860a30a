import { useState } from "react";
import { pushScreenRoute } from "../../../core/navigation/navigation";
import { text } from "../../../l10n/texts";
import { LabelButton } from "../../../ui/controls/label_button";
import { ConfirmDialog } from "../../../ui/feedback/confirm_dialog";
import { showAppDialog } from "../../../ui/feedback/show_dialog";
import { showFailure } from "../../../ui/feedback/show_request_failure";
import { CheckBox } from "../../../ui/inputs/check_box";
import { useUnsavedNotice } from "../../../ui/inputs/use_unsaved_notice";
import { useRoute } from "../../../ui/screen/route_context";
import {
  type AzanSettings,
  azanTimeName,
  azanTimes,
  hasAzanTime,
  readAzanSettings,
  saveAzanSettings,
  setAzanEnabled,
} from "../settings/azan_settings";
import styles from "./azan_play_choice_dialog.module.css";
import { offerAzanActivation } from "./azan_prompts";

/** The short way to choose which azans ring. */
export const showAzanPlayChoiceDialog = () => showAppDialog(() => <AzanPlayChoiceDialog />);

function AzanPlayChoiceDialog() {
  const dialog = useRoute();
  const [settings, setSettings] = useState(readAzanSettings);
  useUnsavedNotice(() => {
    const saved = readAzanSettings();
    return azanTimes.some((time) => settings[time] !== saved[time]);
  }, "تغییرهای پخش اذان ذخیره نشد.");
  /** What was switched here stays so, unless it has been changed there. */
  const openAllSettings = async () => {
    const before = readAzanSettings();
    await pushScreenRoute("AzanSettingsScreen");
    const changed = Object.entries(readAzanSettings()).filter(
      ([name, value]) => value !== before[name as keyof AzanSettings],
    );
    setSettings((chosen) => ({ ...chosen, ...Object.fromEntries(changed) }));
  };
  const save = async () => {
    const isAny = hasAzanTime(settings);
    try {
      await saveAzanSettings(settings);
      if (!isAny) await setAzanEnabled(false);
    } catch (error) {
      return showFailure(error);
    }
    dialog.close();
    // Otherwise none of them would ring.
    if (isAny) offerAzanActivation(true);
  };
  return (
    <ConfirmDialog singleButton confirmLabel={text("confrimSave")} onConfirm={save}>
      <div className={styles.choice}>
        <h2>{text("choose_play_adhan")}</h2>
        <p>{text("horizon_notice_2")}</p>
        {azanTimes.map((time) => (
          <CheckBox
            key={time}
            checked={settings[time]}
            onChange={(isOn) => setSettings({ ...settings, [time]: isOn })}
          >
            {text("play_adhan")} {azanTimeName(time)}
          </CheckBox>
        ))}
        <LabelButton
          icon="setting_4"
          label={text("advanced_settings")}
          color="var(--accent-text)"
          onPress={openAllSettings}
        />
      </div>
    </ConfirmDialog>
  );
}
