const firstBytes = [
  [0xff, 0xd8, 0xff], // JPEG
  [0x89, 0x50, 0x4e, 0x47], // PNG
];

/** Whether a file is a JPEG or PNG picture, whatever its name says. */
export async function isPhoto(file: Blob): Promise<boolean> {
  const start = new Uint8Array(await file.slice(0, 4).arrayBuffer());
  if (!firstBytes.some((bytes) => bytes.every((byte, place) => start[place] === byte))) return false;
  try {
    const picture = await createImageBitmap(file);
    picture.close();
    return true;
  } catch {
    return false;
  }
}
