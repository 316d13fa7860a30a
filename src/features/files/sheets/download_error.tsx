import { Icon } from "../../../ui/controls/icon";
import type { DownloadState } from "../../downloads";
import styles from "./download_error.module.css";
import { downloadErrorText } from "./download_error_text";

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
