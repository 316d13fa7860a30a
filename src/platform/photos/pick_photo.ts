import { pickFile } from "../files/pick_file";

export type PhotoSource = "gallery" | "camera";

/** Lets the user pick a photo or take one. Gives nothing when he turns back. */
export const pickPhoto = (source: PhotoSource): Promise<File | undefined> =>
  pickFile(["image/jpeg", "image/png"], { fromCamera: source === "camera" });
