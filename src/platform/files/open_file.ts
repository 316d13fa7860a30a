import { saveFile } from "./save_file";

/**
 * What a browser shows in a tab of its own. Pages and drawings are left out: their scripts would run as a part of
 * the app, with all that it may read.
 */
const shownTypes: Readonly<Record<string, string>> = {
  aac: "audio/aac",
  flac: "audio/flac",
  jpeg: "image/jpeg",
  jpg: "image/jpeg",
  m4a: "audio/mp4",
  mov: "video/quicktime",
  mp3: "audio/mpeg",
  mp4: "video/mp4",
  ogg: "audio/ogg",
  pdf: "application/pdf",
  png: "image/png",
  wav: "audio/wav",
};

/** What a browser can show or play of a file; nothing for other files. */
export const shownType = ({ name }: File): string | undefined =>
  shownTypes[name.split(".").at(-1)!.toLowerCase()];

/** Shows a file to the user. What the browser doesn't show goes into the user's own folder of downloads. */
export function openFile(file: File): void {
  const type = shownType(file);
  if (type && window.open(URL.createObjectURL(new Blob([file], { type })))) return;
  const address = URL.createObjectURL(new Blob([file], { type: "application/octet-stream" }));
  saveFile(address, file.name);
  // The browser has until then to begin.
  setTimeout(() => URL.revokeObjectURL(address), 60_000);
}
