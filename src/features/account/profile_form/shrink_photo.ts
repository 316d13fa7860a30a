import { handleGlobalException } from "../../../core/logging/handle_global_exception";

export interface PhotoSize {
  /** A file of so many bytes may be sent. */
  readonly bytes: number;
  /** So many pixels the longer side of a larger one keeps. */
  readonly pixels: number;
}

/** Draws a photo that is too large as a smaller JPEG. One that the phone can't draw stays as it is. */
export async function shrinkPhoto(photo: File, { bytes, pixels }: PhotoSize): Promise<File> {
  if (photo.size <= bytes) return photo;
  const picture = new Image();
  picture.src = URL.createObjectURL(photo);
  try {
    await picture.decode();
    const { naturalWidth: width, naturalHeight: height } = picture;
    const scale = Math.min(1, pixels / Math.max(width, height));
    const canvas = new OffscreenCanvas(Math.round(width * scale), Math.round(height * scale));
    const context = canvas.getContext("2d")!;
    // A JPEG has no transparency, and would be black there.
    context.fillStyle = "white";
    context.fillRect(0, 0, canvas.width, canvas.height);
    context.imageSmoothingQuality = "high";
    context.drawImage(picture, 0, 0, canvas.width, canvas.height);
    const drawn = await canvas.convertToBlob({ type: "image/jpeg", quality: 0.85 });
    return new File([drawn], photo.name.replace(/(\.\w+)?$/, ".jpg"), { type: drawn.type });
  } catch (error) {
    handleGlobalException(error);
    return photo;
  } finally {
    URL.revokeObjectURL(picture.src);
  }
}
