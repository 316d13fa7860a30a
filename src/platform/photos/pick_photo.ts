export type PhotoSource = "gallery" | "camera";

/** Lets the user pick a photo or take one. Gives nothing when he turns back. */
export function pickPhoto(source: PhotoSource): Promise<File | undefined> {
  const input = document.createElement("input");
  input.type = "file";
  input.accept = "image/jpeg,image/png";
  if (source === "camera") input.capture = "environment";
  return new Promise((resolve) => {
    input.addEventListener("change", () => resolve(input.files?.[0]));
    input.addEventListener("cancel", () => resolve(undefined));
    input.click();
  });
}
