import { webAddress } from "../../../core/links/web_address";
import { translatedRelativeTimeText } from "../../../dates/translated_relative_time_text";
import { text } from "../../../l10n/texts";
import { Icon } from "../../../ui/controls/icon";
import { LabelButton } from "../../../ui/controls/label_button";
import { Text } from "../../../ui/controls/text";
import { useHolderState } from "../../../ui/screen/use_holder";
import { type DownloadRecord, downloadManager, readDownloadedFile } from "../../downloads";
import { detectAttachmentKind } from "../opening/attachment_kind";
import { openDownloadedFile } from "../opening/open_downloaded_file";
import styles from "./downloaded_file_card.module.css";

interface DownloadedFileCardProps {
  download: DownloadRecord;
  onDelete: () => void;
}

/** A file in the list of downloads. */
export function DownloadedFileCard({ download, onDelete }: DownloadedFileCardProps) {
  const { link, label, tag, filePath, updatedAt } = download;
  // By what its page plays: a sound goes on where it was left there, also if another quality was downloaded.
  const playedLink = webAddress(tag ?? undefined) ?? link;
  const current = useHolderState(downloadManager().stateOf(link)).status;
  // The row says how it was when the list was read. What another window downloads stands still here.
  const status = download.status === "running" && current !== "idle" ? current : download.status;
  const isComing = status === "running" || status === "initialing";
  return (
    <article className={styles.card}>
      <div className={styles.line}>
        <Icon name={detectAttachmentKind(filePath)} size={22} color="var(--title-text)" />
        <div className={styles.label}>
          <Text size={13} color="title" lines={2}>
            {label ?? text("anonymous")}
          </Text>
        </div>
        {status === "complete" && (
          <span className={styles.badge}>
            <Icon name="tick_circle" size={16} color="var(--accent-teal)" />
            {text("downloaded")}
          </span>
        )}
        {isComing && <span className={styles.badge}>{text("downloading")}</span>}
      </div>
      <div className={styles.line}>
        <Icon name="clock" size={16} color="var(--accent-teal)" />
        <span className={styles.time}>
          {updatedAt !== null && translatedRelativeTimeText(new Date(updatedAt * 1000))}
        </span>
        {!isComing && (
          <LabelButton
            label={text("open")}
            icon="folder_2"
            iconSize={16}
            padding="10px"
            onPress={() => openDownloadedFile({ link: playedLink, label }, readDownloadedFile(download))}
          />
        )}
        <LabelButton label={text("delete")} icon="delete_2" iconSize={19} padding="10px" onPress={onDelete} />
      </div>
    </article>
  );
}
