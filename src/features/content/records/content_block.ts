import { JsonRecord } from "../../../core/api/json_record";
import { text } from "../../../l10n/texts";
import type { FileKind } from "../../../ui/media/file_kinds";
import type { FileItem } from "../../../ui/media/file_tile";
import type { DownloadFileEntry } from "../../files";

/** A picture, a sound or a video. */
export interface MediaEntry {
  readonly name: string;
  readonly path: string;
  /** The address of a picture that stands for it. */
  readonly thumbnail?: string;
  /** What can be downloaded. */
  readonly qualities: readonly DownloadFileEntry[];
}

interface Entries<Type, Entry> {
  readonly type: Type;
  readonly title?: string;
  /** What came alone is drawn larger than what came in a group. */
  readonly isGroup: boolean;
  /** One at least. */
  readonly entries: readonly Entry[];
}

type MediaBlockType = "image" | "video" | "audio";
export type MediaBlock = Entries<MediaBlockType, MediaEntry>;
export type FileBlock = Entries<"file", FileItem>;

/** One piece of a page. */
export type ContentBlock =
  | { readonly type: "title"; readonly text: string; readonly size: number }
  | { readonly type: "text"; readonly html: string }
  | MediaBlock
  | FileBlock;

/** In which media come. The plain path stands for the best where that is missing, for a video where all are. */
const qualities: Readonly<Record<MediaBlockType, readonly number[]>> = {
  image: [720],
  video: [480, 720, 1080],
  audio: [64, 128, 320],
};

/** In pixels, by the number that the service has for each. */
const titleSizes = new Map([
  [1, 10],
  [2, 14],
  [3, 18],
  [4, 26],
  [5, 30],
  [6, 35],
]);

const fileKinds = new Map<string, FileKind>([
  ["1", "pdf"],
  ["2", "doc"],
  ["3", "html"],
]);

/** What a file is by the number that the service gives its kind, as a text. */
export const fileKindOf = (code: string | undefined): FileKind => fileKinds.get(code ?? "") ?? "other";

/** Gives nothing for a block of an unknown type and for one that holds nothing to show. */
export function readContentBlock(json: JsonRecord): ContentBlock | undefined {
  const type = json.text("type");
  switch (type) {
    case "title": {
      const items = json.record("items");
      const title = items.text("title");
      return title?.trim()
        ? { type, text: title, size: titleSizes.get(items.integer("data")!) ?? 16 }
        : undefined;
    }
    case "text": {
      const html = json.record("items").text("description");
      return html ? { type, html } : undefined;
    }
    case "image":
    case "video":
    case "audio":
      return readMediaBlock(json, type, false);
    case "images":
    case "videos":
    case "audios":
      return readMediaBlock(json, type.slice(0, -1) as MediaBlockType, true);
    case "file":
    case "files":
      return readFileBlock(json, type === "files");
    default:
      return undefined;
  }
}

function readMediaBlock(json: JsonRecord, type: MediaBlockType, isGroup: boolean): ContentBlock | undefined {
  const all = json.records("items", (entry) => readMediaEntry(entry, type));
  const entries = isGroup ? all : all.slice(0, 1);
  return entries.length > 0 ? { type, isGroup, title: json.text("title"), entries } : undefined;
}

function readMediaEntry(json: JsonRecord, type: MediaBlockType): MediaEntry | undefined {
  const path = json.address("path");
  if (!path) return undefined;
  const named = qualities[type].flatMap((quality) => {
    const link = json.address(`path_${quality}`);
    return link ? [{ link, quality }] : [];
  });
  const best = qualities[type].at(-1)!;
  const isComplete = type === "video" ? named.length > 0 : named.at(-1)?.quality === best;
  return {
    name: json.text("name") ?? text("no_name"),
    path,
    thumbnail: json.address("thumbnail"),
    qualities: isComplete ? named : [...named, { link: path, quality: best }],
  };
}

function readFileBlock(json: JsonRecord, isGroup: boolean): ContentBlock | undefined {
  const first = new JsonRecord(json.list("items")?.[0]);
  const extension = json.has("extension") ? json : first;
  // Pages that the service marks so, with a number in place of the text, are not for the app.
  if (isGroup && extension.integer("extension") === 3) return undefined;
  const own = isGroup ? undefined : json.text("extension");
  const all = json.records("items", (entry) => readFile(entry, own));
  const entries = isGroup ? all : all.slice(0, 1);
  return entries.length > 0 ? { type: "file", isGroup, title: json.text("title"), entries } : undefined;
}

function readFile(json: JsonRecord, extension = json.text("extension")): FileItem | undefined {
  const address = json.address("path");
  if (!address) return undefined;
  return {
    title: json.text("name") ?? text("no_name"),
    address,
    kind: fileKindOf(extension),
  };
}
