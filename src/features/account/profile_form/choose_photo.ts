import { text } from "../../../l10n/texts";
import { isPhoto } from "../../../platform/photos/is_photo";
import { type PhotoSource, pickPhoto } from "../../../platform/photos/pick_photo";
import { showToastMessage } from "../../../ui/feedback/toast";
import { waitVisibly } from "../../../ui/feedback/wait_visibly";
import { showPhotoOptions } from "./show_photo_options";
import { type PhotoSize, shrinkPhoto } from "./shrink_photo";

/**
 * Asks where a photo is to come from, gets it there and makes it as small as it is to be sent. Gives nothing when the user
 * closes the question, and no file when he then picks none.
 */
export async function choosePhoto(
  size: PhotoSize,
  title = text("select_image"),
): Promise<{ file?: File } | undefined> {
  const source = await showPhotoOptions<PhotoSource>(title, [
    { label: text("select_from_gallery"), value: "gallery" },
    { label: text("camera_photo"), value: "camera" },
  ]);
  if (!source) return undefined;
  const file = await pickPhoto(source);
  if (!file) return {};
  if (!(await isPhoto(file))) return void showToastMessage(text("image_size_extension"), 3000);
  const small = await waitVisibly(shrinkPhoto(file, size));
  return small && { file: small.answer };
}
