const extensions = {
  sound: ["mp3", "aac", "ogg", "wav", "flac"],
  image: ["bmp", "png", "jpg", "jpeg"],
  video: ["mp4", "mkv", "mov", "wmv", "avi"],
};

export type AttachmentKind = keyof typeof extensions | "file";

/** What a file is by the end of its name. */
export function detectAttachmentKind(path: string): AttachmentKind {
  const extension = path.split(".").at(-1)!.toLowerCase();
  const kinds = Object.entries(extensions) as Array<[AttachmentKind, string[]]>;
  return kinds.find(([, known]) => known.includes(extension))?.[0] ?? "file";
}
