import { latinLang } from "../../l10n/latin_lang";
import { Icon } from "../controls/icon";
import { markLatin } from "../controls/mark_latin";
import { Pressable } from "../controls/pressable";
import { WaitingDots } from "../controls/waiting_dots";
import { type FileKind, fileKinds } from "./file_kinds";
import { formatFileSize } from "./file_size";
import styles from "./file_tile.module.css";
import { useFileSize } from "./use_file_size";

export interface FileItem {
  readonly title: string;
  readonly address: string;
  readonly kind: FileKind;
}

interface FileTileProps {
  file: FileItem;
  compact?: boolean;
  background?: string;
  /** Without it the tile only shows the file, as within a group that takes the taps. */
  onPress?: () => unknown;
}

/** A file that can be downloaded, with its size. */
export function FileTile({ file, compact, background = "var(--file-fill)", onPress }: FileTileProps) {
  const size = useFileSize(file.address);
  const className = compact ? `${styles.tile} ${styles.compact}` : styles.tile;
  const radius = compact ? 15 : 20;
  const content = (
    <>
      <span className={styles.text}>
        <span className={styles.title} lang={latinLang(file.title)}>
          {markLatin(file.title)}
        </span>
        {size !== "unknown" && (
          <span className={styles.size}>{size === "asking" ? <WaitingDots /> : formatFileSize(size)}</span>
        )}
      </span>
      <span className={styles.kind}>
        <Icon name={fileKinds[file.kind].icon} size={compact ? 20 : 24} />
      </span>
    </>
  );
  if (!onPress) {
    return (
      <div className={className} style={{ background, borderRadius: radius }}>
        {content}
      </div>
    );
  }
  return (
    <Pressable
      className={className}
      background={background}
      radius={radius}
      splash="#ffffff3d"
      onPress={onPress}
    >
      {content}
    </Pressable>
  );
}
