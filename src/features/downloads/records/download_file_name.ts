import { fileNameInLink } from "../../../core/links/file_name_in_link";

/** The name that a link ends in, made harmless for a folder. */
export const downloadFileNameFromLink = (link: string): string => safeFileName(fileNameInLink(link));

export function safeFileName(name: string): string {
  const safe = name.replace(/[/\\\p{Cc}]/gu, "");
  return /^\.{0,2}$/.test(safe) ? "file" : safe;
}

/** The name for a file beside one of this name: "a.mp3", "a_(2).mp3", "a_(3).mp3" and so on. */
export function makeDuplicateDownloadFileName(name: string): string {
  const dot = name.lastIndexOf(".");
  const end = dot > 0 ? dot : name.length;
  const [, first = name.slice(0, end), count = "1"] = name.slice(0, end).match(/^(.*)_\((\d+)\)$/) ?? [];
  return `${first}_(${Number(count) + 1})${name.slice(end)}`;
}
