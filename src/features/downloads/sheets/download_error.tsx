import { Icon } from "../../../ui/controls/icon";
import type { DownloadState } from "../manager/download_manager";
import { downloadErrorText } from "../records/download_error_text";
import styles from "./download_error.module.css";

/** Says why a download failed, once it has. */
export function DownloadError({ download: { status, errorCode } }: { download: DownloadState }) {
  if (status !== "failed" || errorCode === undefined) return null;
  return (
    <p className={styles.error} role="alert">
      <Icon name="error" size={15} />
      {downloadErrorText(errorCode)}
    </p>
  );
}
