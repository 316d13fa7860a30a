import { text } from "../../../l10n/texts";
import { GradientButton } from "../../../ui/controls/gradient_button";
import { Icon } from "../../../ui/controls/icon";
import { useHolderState } from "../../../ui/screen/use_holder";
import { type DownloadState, useDownload } from "../../downloads";
import { DownloadError } from "../../files";
import { soundDownload } from "../sounds/azan_sound_option";
import styles from "./azan_settings.module.css";
import type { AzanSettingsHolder } from "./azan_settings_holder";

interface SaveButtonProps {
  holder: AzanSettingsHolder;
  onSave: () => Promise<void>;
}

/** Saves the settings, once the chosen sounds are on the phone: until then it downloads them. */
export function SaveButton({ holder, onSave }: SaveButtonProps) {
  const { isLoading } = useHolderState(holder);
  const { missingSound } = holder;
  const download = useDownload(missingSound && soundDownload(missingSound.kind, missingSound.option));
  const isRunning = download.status === "running";
  return (
    <div className={styles.footer}>
      {missingSound && (
        <p className={styles.notice}>
          <Icon name="info_circle" size={18} />
          {text("sound_notice")}
        </p>
      )}
      <DownloadError download={download} />
      <div className={styles.save}>
        {missingSound ? (
          <GradientButton label={downloadLabel(download)} onPress={() => holder.downloadMissingSounds()} />
        ) : (
          <GradientButton label={text("save_settings")} disabled={isLoading} onPress={onSave} />
        )}
        {isRunning && <span className={styles.progress} style={{ width: `${download.progress * 100}%` }} />}
      </div>
    </div>
  );
}

function downloadLabel({ status, progress }: DownloadState): string {
  const share = ` (%${Math.trunc(progress * 100)})`;
  if (status === "initialing") return text("preparing");
  if (status === "running") return text("downloading") + share;
  if (status === "failed") return text("try_again") + share;
  return text("download_sound");
}
