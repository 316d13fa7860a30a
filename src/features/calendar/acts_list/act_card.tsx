import type { ReligiousPracticeType } from "../../../core/links/parse_app_link";
import { parseServiceAddress } from "../../../core/links/parse_secure_address";
import type { CalendarDate } from "../../../dates/calendar_date";
import { text } from "../../../l10n/texts";
import { Icon } from "../../../ui/controls/icon";
import { LabelButton } from "../../../ui/controls/label_button";
import { Menu } from "../../../ui/controls/menu";
import { TapCard } from "../../../ui/controls/tap_card";
import { Text } from "../../../ui/controls/text";
import { showToastMessage } from "../../../ui/feedback/toast";
import { ProgressBar } from "../../../ui/media/progress_bar";
import { openTarget } from "../../../ui/screen/open_target";
import { type Download, useDownload } from "../../downloads";
import { DownloadError, detectAttachmentKind, openDownloadedFile } from "../../files";
import type { DayAct } from "../data/day_acts";
import styles from "./act_card.module.css";
import { shareAct } from "./share_act";

interface ActCardProps {
  act: DayAct;
  kind: ReligiousPracticeType;
  date: CalendarDate;
}

/** An act. It leads to its prayer, and to a file about it. */
export function ActCard({ act, kind, date }: ActCardProps) {
  const { name, prayerId } = act;
  const file = parseServiceAddress(act.file ?? undefined)?.href;
  const download = useDownload(file === undefined ? undefined : { link: file, label: name });
  const openPrayer = () =>
    prayerId === null
      ? showToastMessage(text("no_prayer"))
      : openTarget({ screen: "prayer_details", values: { id: prayerId } });
  return (
    <TapCard label={name} onPress={openPrayer}>
      <div className={styles.act}>
        <Icon name="folder" size={24} color="var(--icon-grey)" />
        <div className={styles.texts}>
          <Text size={13} weight={700} color="title" lines={4}>
            {name}
          </Text>
          {file && <Text size={10}>{describeFile(file)}</Text>}
          <DownloadError download={download} />
        </div>
        {file && <FileButton link={file} label={name} download={download} />}
        <Menu
          entries={[{ label: text("share"), icon: "share_5", onSelect: () => shareAct(act, kind, date) }]}
        />
      </div>
    </TapCard>
  );
}

function describeFile(link: string): string {
  switch (detectAttachmentKind(link)) {
    case "image":
      return text("image_file");
    case "video":
      return text("video_file");
    case "sound":
      return text("audio_file");
    default:
      return text("files");
  }
}

interface FileButtonProps {
  link: string;
  label: string;
  download: Download;
}

/** Loads the file, then opens it. */
function FileButton({ link, label, download: { status, progress, start } }: FileButtonProps) {
  if (status === "running" || status === "initialing") {
    return (
      <div className={styles.progress}>
        {Math.round(progress * 100)}%
        <ProgressBar fraction={progress} label={label} height={6} />
      </div>
    );
  }
  if (status === "complete") {
    const open = () => openDownloadedFile({ link, label });
    return <LabelButton label={text("open")} color="var(--accent-text)" onPress={open} />;
  }
  const isFirst = status === "idle";
  return (
    <LabelButton
      label={text(isFirst ? "download" : "try_again")}
      icon={isFirst ? "download" : undefined}
      iconSize={16}
      iconAtEnd
      color="var(--accent-text)"
      onPress={start}
    />
  );
}
