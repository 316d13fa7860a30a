import { text } from "../../../l10n/texts";
import type { IconName } from "../../../ui/controls/icon";

export interface MessageFileKind {
  readonly icon: IconName;
  readonly color: string;
  readonly describe: () => string;
}

const document: MessageFileKind = {
  icon: "document_6",
  color: "#58b4ff",
  describe: () => text("document"),
};
const image: MessageFileKind = { icon: "image", color: "var(--accent-teal)", describe: () => text("image") };
const sound: MessageFileKind = { icon: "sound", color: "#f99823", describe: () => text("audio") };
const pdf: MessageFileKind = { icon: "pdf_file", color: "#58b4ff", describe: () => "PDF" };
const video: MessageFileKind = {
  icon: "video",
  color: "var(--selection-blue)",
  describe: () => text("video"),
};
const other: MessageFileKind = { icon: "file", color: "#ff5252", describe: () => "" };

const kinds: Readonly<Record<string, MessageFileKind>> = {
  docx: document,
  png: image,
  jpg: image,
  jpeg: image,
  mp3: sound,
  ogg: sound,
  wav: sound,
  pdf,
  mp4: video,
  mkv: video,
};

/** How a file in a conversation is shown, by the end of its link. */
export const messageFileKind = (link: string): MessageFileKind =>
  kinds[link.split(".").at(-1)!.toLowerCase()] ?? other;
