import { text } from "../../l10n/texts";
import type { IconName } from "../controls/icon";

export type FileKind = "pdf" | "doc" | "apk" | "html" | "other";

interface FileKindLook {
  readonly icon: IconName;
  readonly color: string;
  /** On a badge. */
  readonly name: string;
  readonly describe: () => string;
}

/** How a file that can be downloaded is shown. */
export const fileKinds: Readonly<Record<FileKind, FileKindLook>> = {
  pdf: { icon: "pdf_file", color: "var(--file-blue)", name: "PDF", describe: () => text("pdf_file") },
  doc: { icon: "document_6", color: "var(--accent-teal)", name: "DOC", describe: () => text("document") },
  apk: {
    icon: "document_download",
    color: "#964bfe",
    name: "APK",
    describe: () => text("android_installation_file"),
  },
  html: { icon: "code", color: "#f44336", name: "HTML", describe: () => text("html_file") },
  other: { icon: "unknow_file", color: "#f44336", name: "...", describe: () => text("others_options") },
};
