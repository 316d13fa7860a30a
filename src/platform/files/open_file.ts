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

/** Nothing that a browser would open. */
const savedType = "application/octet-stream";

/** What a browser can show or play of a file; nothing for other files. */
export const shownType = ({ name }: File): string | undefined =>
  shownTypes[name.split(".").at(-1)!.toLowerCase()];

/**
 * Shows a file to the user. What the browser doesn't show goes into the user's own folder of downloads. False when the
 * phone refuses.
 */
export async function openFile(file: File): Promise<boolean> {
  const type = shownType(file);
  const shared = { files: [new File([file], file.name, { type: type ?? savedType })] };
  // An app on an iPhone's home screen has no tabs: the file would take its place, with no way back.
  if ("standalone" in navigator && navigator.standalone && navigator.canShare?.(shared)) {
    return navigator.share(shared).then(
      () => true,
      (error) => error.name === "AbortError",
    );
  }
  const isShown = type && (type !== "application/pdf" || navigator.pdfViewerEnabled !== false);
  if (isShown && window.open(URL.createObjectURL(new Blob([file], { type })))) return true;
  const address = URL.createObjectURL(new Blob([file], { type: savedType }));
  saveFile(address, file.name);
  // The browser has until then to begin.
  setTimeout(() => URL.revokeObjectURL(address), 60_000);
  return true;
}
