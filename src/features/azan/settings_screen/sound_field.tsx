import { IconButton } from "../../../ui/controls/icon_button";
import { Select } from "../../../ui/inputs/select";
import { useHolderState } from "../../../ui/screen/use_holder";
import { isRemoteSound } from "../sounds/azan_sound_option";
import type { SoundKind } from "../sounds/sound_kinds";
import type { AzanSettingsHolder } from "./azan_settings_holder";
import styles from "./sound_field.module.css";
import type { SoundPreview } from "./sound_preview";

interface SoundFieldProps {
  kind: SoundKind;
  label: string;
  holder: AzanSettingsHolder;
  preview: SoundPreview;
}

/** The choice of a sound, with a button that plays it. */
export function SoundField({ kind, label, holder, preview }: SoundFieldProps) {
  const { [kind]: sounds, isLoading } = useHolderState(holder);
  useHolderState(preview);
  const isPlaying = preview.isPlaying(sounds.chosen);
  return (
    <div className={styles.field}>
      <Select
        label={label}
        look="beside"
        options={sounds.options.map((option) => ({
          value: option,
          label: option.title,
          icon: isRemoteSound(option) ? "download_outline" : undefined,
        }))}
        value={sounds.chosen}
        busy={isLoading}
        onChange={(option) => {
          preview.pause();
          holder.chooseSound(kind, option);
        }}
      />
      <IconButton
        icon={isPlaying ? "pause" : "play"}
        label={isPlaying ? "توقف پخش" : "پخش"}
        size={24}
        color="var(--accent-teal)"
        onPress={() => preview.toggle(sounds.chosen)}
      />
    </div>
  );
}
