import { Pressable } from "../controls/pressable";
import styles from "./file_group.module.css";
import { type FileItem, FileTile } from "./file_tile";

interface FileGroupProps {
  title?: string;
  files: readonly FileItem[];
  onPress: () => unknown;
}

/** Files that belong together; a tap anywhere opens them as a group. */
export function FileGroup({ title, files, onPress }: FileGroupProps) {
  return (
    <Pressable
      className={styles.group}
      background="var(--file-group-fill)"
      radius={20}
      splash="#ffffff3d"
      onPress={onPress}
    >
      {title && <span className={styles.title}>{title}</span>}
      {files.map((file, place) => (
        <FileTile key={place} file={file} compact background="var(--grouped-file-fill)" />
      ))}
    </Pressable>
  );
}
