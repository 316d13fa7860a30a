import { type CSSProperties, useState } from "react";
import { latinLang } from "../../../l10n/latin_lang";
import { text } from "../../../l10n/texts";
import { Icon } from "../../../ui/controls/icon";
import { inkOn } from "../../../ui/controls/ink_on";
import { markLatin } from "../../../ui/controls/mark_latin";
import { Pressable } from "../../../ui/controls/pressable";
import { showAppDialog } from "../../../ui/feedback/show_dialog";
import { fileKinds } from "../../../ui/media/file_kinds";
import type { FileItem } from "../../../ui/media/file_tile";
import { type DownloadFolder, useDownload } from "../../downloads";
import { openDownloadedFile } from "../opening/open_downloaded_file";
import { DownloadCard, isUnderWay } from "./download_card";
import styles from "./show_attachment_list_sheet.module.css";

interface AttachmentList {
  readonly folder: DownloadFolder;
  readonly files: readonly FileItem[];
  readonly title?: string;
}

/** Lets the user download one of a few files and open it. */
export function showAttachmentListSheet(list: AttachmentList): void {
  showAppDialog(() => <AttachmentListSheet {...list} />);
}

function AttachmentListSheet({ folder, files, title = text("download_file") }: AttachmentList) {
  const [chosen, setChosen] = useState<FileItem>();
  const download = useDownload(
    chosen && {
      link: chosen.address,
      label: chosen.title,
      folder,
      // The servers make pages at the moment and don't know their length.
      options: { healthCheckStrategy: "checkSize", allowGetTotalSize: !/\.html?$/.test(chosen.address) },
    },
  );
  return (
    <DownloadCard
      title={title}
      download={download}
      link={chosen?.address}
      name={chosen?.title}
      prompt={text("please_select_file")}
      doneLabel={text("open")}
      onDone={() => openDownloadedFile({ link: chosen!.address, label: chosen!.title })}
    >
      <div className={styles.files} data-single={files.length === 1 || undefined}>
        {files.map((file, place) => (
          <FileChoice
            key={place}
            file={file}
            chosen={file === chosen}
            disabled={isUnderWay(download)}
            onChoose={() => setChosen(file)}
          />
        ))}
      </div>
    </DownloadCard>
  );
}

interface FileChoiceProps {
  file: FileItem;
  chosen: boolean;
  disabled: boolean;
  onChoose: () => void;
}

function FileChoice({ file, chosen, disabled, onChoose }: FileChoiceProps) {
  const { icon, color, name, describe } = fileKinds[file.kind];
  return (
    <Pressable
      className={styles.file}
      style={{ "--tile": color } as CSSProperties}
      radius={25}
      disabled={disabled}
      aria-pressed={chosen}
      onPress={onChoose}
    >
      <span className={styles.square}>
        <Icon name={icon} size={30} color={color} label={describe()} />
        <span className={styles.badge} style={{ color: inkOn(color) }}>
          {name}
        </span>
      </span>
      <span className={styles.title} lang={latinLang(file.title)}>
        {markLatin(file.title)}
      </span>
    </Pressable>
  );
}
