import { Icon } from "../../../ui/controls/icon";
import { downloadErrorText } from "../records/download_error_text";
import type { Download } from "../use_download";
import styles from "./download_error.module.css";

/** Says why a download failed, once it has. */
export function DownloadError({ download: { status, errorCode } }: { download: Download }) {
  if (status !== "failed" || errorCode === undefined) return null;
  return (
    <p className={styles.error} role="alert">
      <Icon name="error" size={15} />
      {downloadErrorText(errorCode)}
    </p>
  );
}
