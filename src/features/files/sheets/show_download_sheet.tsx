import { useState } from "react";
import { text } from "../../../l10n/texts";
import { Excerpt } from "../../../ui/controls/excerpt";
import { showAppDialog } from "../../../ui/feedback/show_dialog";
import { useRoute } from "../../../ui/screen/route_context";
import { type DownloadFolder, findDownloadedFile, useDownload } from "../../downloads";
import { openDownloadedFile } from "../opening/open_downloaded_file";
import type { DownloadBundle, DownloadFileEntry } from "./download_bundle";
import { DownloadCard, isUnderWay } from "./download_card";
import { QualityRow } from "./quality_row";

export interface DownloadSheetRequest {
  readonly folder: DownloadFolder;
  readonly bundle: DownloadBundle;
  /** Whether the finished file opens when the sheet closes with it. */
  readonly openWhenComplete: boolean;
  /** The page's own way to open it. */
  readonly onOpen?: () => unknown;
}

/** Lets the user download something in a quality of choice, and gives the file when the sheet closed with it. */
export const showDownloadSheet = (request: DownloadSheetRequest): Promise<File | undefined> =>
  showAppDialog<File>(() => <DownloadSheet {...request} />).closed;

function DownloadSheet({ folder, bundle, openWhenComplete, onOpen }: DownloadSheetRequest) {
  const dialog = useRoute<File>();
  const [entry, setEntry] = useState<DownloadFileEntry>();
  const { label = bundle.title } = bundle;
  const download = useDownload(
    entry && {
      link: entry.link,
      label,
      tag: bundle.link,
      folder,
      options: { healthCheckStrategy: "checkSize" },
    },
  );
  return (
    <DownloadCard
      title={text("download_file")}
      download={download}
      link={entry?.link}
      name={bundle.title}
      prompt={text("choose_quality")}
      doneLabel={openWhenComplete ? text("open") : text("close")}
      onDone={async () => {
        const file = await findDownloadedFile(entry!.link);
        dialog.close(file);
        if (onOpen) await onOpen();
        else if (openWhenComplete) await openDownloadedFile({ link: bundle.link, label }, file);
      }}
    >
      {bundle.description && (
        <Excerpt lines={6} style={{ color: "var(--body-text)", fontSize: 12 }}>
          {bundle.description}
        </Excerpt>
      )}
      <QualityRow bundle={bundle} chosen={entry} disabled={isUnderWay(download)} onChoose={setEntry} />
    </DownloadCard>
  );
}
