import type { CalendarDate } from "../../../dates/calendar_date";
import { relativeTimeText } from "../../../dates/relative_time_text";
import { latinLang } from "../../../l10n/latin_lang";
import { text } from "../../../l10n/texts";
import { markLatin } from "../../../ui/controls/mark_latin";
import { WaitingDots } from "../../../ui/controls/waiting_dots";
import { formatFileSize } from "../../../ui/media/file_size";
import { useFileSize } from "../../../ui/media/use_file_size";
import { type ConversationFolder, type Download, type DownloadOptions, useDownload } from "../../downloads";
import { DownloadError } from "../sheets/download_error";
import { BubbleButton } from "./bubble_button";
import styles from "./message_file_bubble.module.css";
import { messageFileKind } from "./message_file_kind";

interface MessageFile {
  readonly link: string;
  readonly fileName: string | undefined;
  /** What was said with it. */
  readonly text?: string;
  readonly createdAt: CalendarDate | undefined;
  /** Whether the user wrote the message. */
  readonly isOwn: boolean;
}

const checked: Partial<DownloadOptions> = { healthCheckStrategy: "checkSize" };

/** What the conversations ask for. Each has a folder of its own. */
const options: Readonly<Record<ConversationFolder, Partial<DownloadOptions>>> = {
  "Cource/Messages": {},
  Ticket: checked,
  Organization: checked,
};

interface MessageFileBubbleProps {
  message: MessageFile;
  conversation: ConversationFolder;
}

/** A message with a file, which the user downloads and opens in its place. */
export function MessageFileBubble({ message, conversation }: MessageFileBubbleProps) {
  const { link, fileName, text: said, createdAt, isOwn } = message;
  const file = { link, label: fileName };
  const download = useDownload({ ...file, folder: conversation, options: options[conversation] });
  const kind = messageFileKind(link);
  return (
    <article className={styles.bubble} data-own={isOwn || undefined}>
      <div className={styles.file}>
        <div className={styles.text}>
          <div className={styles.kind}>
            <span>
              {text("files")} {kind.describe()}
            </span>
            <Size link={link} download={download} />
          </div>
          <p className={styles.name} dir="ltr" lang={latinLang(fileName ?? "")}>
            {markLatin(fileName)}
          </p>
        </div>
        <BubbleButton kind={kind} file={file} download={download} />
      </div>
      <DownloadError download={download} />
      {said && <p className={styles.said}>{markLatin(said)}</p>}
      <time className={styles.time}>{createdAt && relativeTimeText(createdAt)}</time>
    </article>
  );
}

function Size({ link, download }: { link: string; download: Download }) {
  const size = useFileSize(link);
  if (size === "unknown") return null;
  return (
    <span className={styles.size}>{size === "asking" ? <WaitingDots /> : describeSize(size, download)}</span>
  );
}

function describeSize(size: number, { status, progress }: Download): string {
  const whole = formatFileSize(size);
  return status === "running" ? `${whole}/${formatFileSize(Math.ceil(size * progress))}` : whole;
}
