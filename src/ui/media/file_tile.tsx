import { useEffect, useState } from "react";
import { Icon, type IconName } from "../controls/icon";
import { Pressable } from "../controls/pressable";
import { formatFileSize } from "./file_size";
import styles from "./file_tile.module.css";
import { readRemoteFileSize } from "./remote_file_size";

export type FileKind = "pdf" | "doc" | "apk" | "html" | "other";

export interface FileItem {
  readonly title: string;
  readonly address: string;
  readonly kind: FileKind;
}

const kindIcons: Record<FileKind, IconName> = {
  pdf: "pdf_file",
  doc: "document_6",
  apk: "document_download",
  html: "code",
  other: "unknow_file",
};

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
        <span className={styles.title}>{file.title}</span>
        {size !== "unknown" && (
          <span className={styles.size}>{size === "asking" ? <WaitingDots /> : formatFileSize(size)}</span>
        )}
      </span>
      <span className={styles.kind}>
        <Icon name={kindIcons[file.kind]} size={compact ? 20 : 24} />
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

function WaitingDots() {
  return (
    <span className={styles.dots}>
      <i />
      <i />
      <i />
    </span>
  );
}

function useFileSize(address: string): number | "asking" | "unknown" {
  const [size, setSize] = useState<number | "asking" | "unknown">("asking");
  useEffect(() => {
    let isShown = true;
    setSize("asking");
    void readRemoteFileSize(address).then((answer) => {
      if (isShown) setSize(answer ?? "unknown");
    });
    return () => {
      isShown = false;
    };
  }, [address]);
  return size;
}
