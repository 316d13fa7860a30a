import { useEffect } from "react";
import { text } from "../../../l10n/texts";
import { Disabled } from "../../../ui/controls/disabled";
import { Pressable } from "../../../ui/controls/pressable";
import { CheckBox } from "../../../ui/inputs/check_box";
import { Select } from "../../../ui/inputs/select";
import { Slider } from "../../../ui/inputs/slider";
import { useHolderState } from "../../../ui/screen/use_holder";
import { RingingNotice } from "../../../ui/settings/ringing_notice";
import { SettingsCard } from "../../../ui/settings/settings_card";
import { askForAzanPermissions } from "../permissions/azan_permission_dialogs";
import { azanTimeName, azanTimes } from "../settings/azan_settings";
import styles from "./azan_settings.module.css";
import type { AzanSettingsHolder } from "./azan_settings_holder";
import { SoundField } from "./sound_field";
import type { SoundPreview } from "./sound_preview";

const reminderTimes = [0, 1, 2, 3];

/** Whether the azan rings, when, and how it sounds. */
export function AzanTab({ holder, preview }: { holder: AzanSettingsHolder; preview: SoundPreview }) {
  const { isEnabled, settings } = useHolderState(holder);
  // Its button can't be reached any more.
  useEffect(() => {
    if (!isEnabled) preview.pause();
  }, [isEnabled, preview]);
  const setEnabled = (on: boolean) => {
    holder.setEnabled(on);
    if (on) void askForAzanPermissions();
  };
  return (
    <SettingsCard>
      <div className={styles.form}>
        <div className={styles.head}>
          <h2>{text("adhan_play_management")}</h2>
          <CheckBox
            label={text("adhan_play_management")}
            checked={isEnabled}
            onChange={setEnabled}
            status={{ on: text("enabled"), off: text("disabled") }}
          />
        </div>
        <RingingNotice />
        <div className={styles.times}>
          {azanTimes.map((time) => (
            <Pressable
              key={time}
              className={styles.time}
              radius={10}
              aria-pressed={settings[time]}
              onPress={() => holder.toggleTime(time)}
            >
              {azanTimeName(time)}
            </Pressable>
          ))}
        </div>
        <Disabled when={!isEnabled}>
          <div className={styles.form}>
            <h2>{text("reminder_settings")}</h2>
            <Select
              label={text("reminder_time")}
              look="beside"
              options={reminderTimes.map((steps) => ({
                value: steps,
                label: steps === 0 ? text("at_adhan_time") : text("minute_before", steps * 5),
              }))}
              value={settings.reminderTime}
              onChange={(reminderTime) => holder.changeSettings({ reminderTime })}
            />
            <SoundField kind="reminder" label={text("reminder_sound")} holder={holder} preview={preview} />
            <h2>{text("adhan_reminder_settings")}</h2>
            <SoundField kind="azan" label={text("select_muezzin")} holder={holder} preview={preview} />
            <h2>{text("volume_level")}</h2>
            <Slider
              label={text("volume_level")}
              value={settings.volume}
              max={100}
              valueText={`${Math.trunc(settings.volume)}%`}
              look="colorful"
              onChange={(volume) => {
                preview.setVolume(volume);
                holder.changeSettings({ volume });
              }}
            />
          </div>
        </Disabled>
      </div>
    </SettingsCard>
  );
}
