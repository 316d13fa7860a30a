import { text } from "../../../l10n/texts";
import { isPhoto } from "../../../platform/photos/is_photo";
import { type PhotoSource, pickPhoto } from "../../../platform/photos/pick_photo";
import { showToastMessage } from "../../../ui/feedback/toast";
import { showPhotoOptions } from "./show_photo_options";

/**
 * Asks where a photo is to come from and gets it there. Gives nothing when the user closes the question, and no
 * file when he then picks none.
 */
export async function choosePhoto(title = text("select_image")): Promise<{ file?: File } | undefined> {
  const source = await showPhotoOptions<PhotoSource>(title, [
    { label: text("select_from_gallery"), value: "gallery" },
    { label: text("camera_photo"), value: "camera" },
  ]);
  if (!source) return undefined;
  const file = await pickPhoto(source);
  if (!file || (await isPhoto(file))) return { file };
  showToastMessage(text("image_size_extension"), 3000);
  return undefined;
}
