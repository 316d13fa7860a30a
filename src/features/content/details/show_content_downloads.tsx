import { text } from "../../../l10n/texts";
import { Heading } from "../../../ui/controls/heading";
import type { IconName } from "../../../ui/controls/icon";
import { showBottomSheet } from "../../../ui/feedback/bottom_sheet";
import { showToastMessage } from "../../../ui/feedback/toast";
import { Row } from "../../../ui/lists/row";
import { fileKinds } from "../../../ui/media/file_kinds";
import { type DownloadBundle, showAttachmentListSheet, showDownloadSheet } from "../../files";
import type { ContentBlock } from "../records/content_block";
import type { ContentDetails } from "../records/content_details";
import styles from "./show_content_downloads.module.css";

interface Choice {
  readonly title: string;
  readonly icon: IconName;
  readonly open: () => unknown;
}

const folder = "Content";

const media = {
  audio: { kind: "Sound", icon: "sound" },
  video: { kind: "Video", icon: "video" },
  image: { kind: "Image", icon: "image" },
} as const satisfies Record<string, { kind: DownloadBundle["kind"]; icon: IconName }>;

/** What a sound is called away from its page. Many contents call theirs the same, or nothing at all. */
const labelOf = (name: string, contentTitle: string): string =>
  name.trim() && name !== text("no_name") ? `${contentTitle} - ${name}` : contentTitle;

function choicesOf(block: ContentBlock, contentTitle: string): Choice[] {
  if (!("entries" in block)) return [];
  if (block.type === "file") {
    return block.entries.map((file) => ({
      title: file.title,
      icon: fileKinds[file.kind].icon,
      open: () => showAttachmentListSheet({ folder, files: [file] }),
    }));
  }
  const { kind, icon } = media[block.type];
  return block.entries.map(({ name: title, path: link, qualities: entries }) => ({
    title,
    icon,
    open: () =>
      showDownloadSheet({
        folder,
        bundle: { link, title, label: labelOf(title, contentTitle), kind, entries },
        openWhenComplete: true,
      }),
  }));
}

/** Lets the user choose one of the files that a content holds, and download it. */
export function showContentDownloads({ title: contentTitle, blocks }: ContentDetails): void {
  const isFile = ({ type }: ContentBlock) => Number(type === "file");
  const choices = blocks
    .toSorted((one, other) => isFile(one) - isFile(other))
    .flatMap((block) => choicesOf(block, contentTitle));
  if (choices.length === 0) {
    showToastMessage(text("no_content_available"));
    return;
  }
  const label = text("choose_file_download");
  showBottomSheet(
    (sheet) => (
      <div className={styles.sheet}>
        <Heading icon="download">{label}</Heading>
        {choices.map(({ title, icon, open }, place) => (
          <Row
            key={place}
            title={title}
            icon={icon}
            padding="18px"
            trailing={text("selection")}
            onPress={() => {
              sheet.close();
              open();
            }}
          />
        ))}
      </div>
    ),
    { label, opensAt: 0.5 },
  );
}
