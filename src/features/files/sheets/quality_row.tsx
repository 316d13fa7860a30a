import type { CSSProperties } from "react";
import { text } from "../../../l10n/texts";
import { Icon, type IconName } from "../../../ui/controls/icon";
import { Pressable } from "../../../ui/controls/pressable";
import type { DownloadBundle, DownloadFileEntry, DownloadMediaKind } from "./download_bundle";
import styles from "./quality_row.module.css";

interface QualityOption {
  readonly quality: number;
  readonly icon: IconName;
  readonly color: string;
  readonly label: () => string;
}

const blue = "var(--file-blue)";
const teal = "var(--accent-teal)";

const options: Readonly<Record<DownloadMediaKind, readonly QualityOption[]>> = {
  Sound: [
    { quality: 128, icon: "mp3_file", color: teal, label: () => text("quality_128") },
    { quality: 320, icon: "mp3_file", color: blue, label: () => text("quality_320") },
  ],
  Video: [
    { quality: 480, icon: "mp4_file", color: blue, label: () => text("quality_480") },
    { quality: 720, icon: "mp4_file", color: teal, label: () => text("quality_720") },
    { quality: 1080, icon: "mp4_file", color: blue, label: () => text("quality_1080") },
  ],
  Image: [{ quality: 720, icon: "image", color: blue, label: () => text("high_quality") }],
};

interface QualityRowProps {
  bundle: DownloadBundle;
  chosen: DownloadFileEntry | undefined;
  disabled: boolean;
  onChoose: (entry: DownloadFileEntry) => void;
}

/** A tile for each quality, faint where the service has none. */
export function QualityRow({ bundle: { kind, entries }, chosen, disabled, onChoose }: QualityRowProps) {
  return (
    <div className={styles.row}>
      {options[kind].map(({ quality, icon, color, label }) => {
        const entry = entries.find((other) => other.quality === quality);
        return (
          <Pressable
            key={quality}
            className={styles.tile}
            style={{ "--tile": color } as CSSProperties}
            radius={20}
            disabled={disabled || !entry}
            data-missing={!entry || undefined}
            aria-pressed={entry !== undefined && entry === chosen}
            onPress={() => onChoose(entry!)}
          >
            <Icon name={icon} size={25} color={color} />
            {label()}
          </Pressable>
        );
      })}
    </div>
  );
}
