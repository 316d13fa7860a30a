import type { ReactNode } from "react";
import { text } from "../../../l10n/texts";
import { Excerpt } from "../../../ui/controls/excerpt";
import { GradientButton } from "../../../ui/controls/gradient_button";
import { Icon } from "../../../ui/controls/icon";
import { IconButton } from "../../../ui/controls/icon_button";
import { Text } from "../../../ui/controls/text";
import { WaitingDots } from "../../../ui/controls/waiting_dots";
import { DialogCard } from "../../../ui/feedback/dialog_card";
import { formatFileSize } from "../../../ui/media/file_size";
import { ProgressBar } from "../../../ui/media/progress_bar";
import { useFileSize } from "../../../ui/media/use_file_size";
import type { DownloadState } from "../../downloads";
import styles from "./download_card.module.css";
import { DownloadError } from "./download_error";

interface DownloadCardProps {
  title: string;
  /** What can be chosen. */
  children: ReactNode;
  download: DownloadState & { start(): unknown };
  /** The address of what is chosen. */
  link: string | undefined;
  /** What is, or will be, downloaded. */
  name?: string;
  /** Asks for a choice, where there is one. */
  prompt?: string;
  /** What the button says and does once the file is there. */
  doneLabel: string;
  onDone: () => unknown;
  /** For a card that only its buttons close. */
  onClose?: () => unknown;
}

export const isUnderWay = ({ status }: Pick<DownloadState, "status">): boolean =>
  status === "initialing" || status === "running";

/** The dialog in which one file is chosen, downloaded and opened. Closing it ends no download. */
export function DownloadCard({
  title,
  children,
  download,
  link,
  name,
  prompt,
  doneLabel,
  onDone,
  onClose,
}: DownloadCardProps) {
  const labels: Partial<Record<DownloadState["status"], string>> = {
    initialing: "در حال آماده‌سازی...",
    running: `${text("downloading")}...`,
    complete: doneLabel,
    failed: text("try_again"),
  };
  const isBusy = isUnderWay(download);
  const foot = (
    <>
      <div className={styles.progress}>
        {link === undefined && <Text color="secondary">{prompt}</Text>}
        {isBusy && <ProgressBar label={text("downloading")} fraction={download.progress} />}
        <DownloadError download={download} />
      </div>
      <GradientButton
        label={labels[download.status] ?? text("start_download")}
        margin={0}
        height={50}
        disabled={link === undefined}
        // The download goes on long after the tap.
        onPress={() => {
          if (download.status === "complete") return onDone();
          if (!isBusy) void download.start();
        }}
      />
    </>
  );
  return (
    <DialogCard label={title} padding="20px 20px 0" foot={foot}>
      <div className={styles.header}>
        <Icon name="folder" color="var(--accent-teal)" />
        <Text as="h2" size={14} weight={700} color="title">
          {title}
        </Text>
        {onClose && <IconButton icon="close" label={text("close")} size={18} onPress={onClose} />}
      </div>
      {children}
      <div className={styles.name}>
        {name && (
          <Excerpt key={name} lines={4} style={{ color: "var(--title-text)", fontSize: 13 }}>
            {name}
          </Excerpt>
        )}
        {/* What its server could not tell at first, it can once the file has come from there. */}
        {link !== undefined && <Size key={`${link} ${download.status === "complete"}`} link={link} />}
      </div>
    </DialogCard>
  );
}

function Size({ link }: { link: string }) {
  const size = useFileSize(link);
  return (
    <Text as="span" weight={700} color="title">
      {size === "asking" ? <WaitingDots /> : size === "unknown" ? text("uncertain") : formatFileSize(size)}
    </Text>
  );
}
