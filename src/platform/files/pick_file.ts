/**
 * Lets the user pick one of his files. Gives nothing when he turns back. `accept` narrows what the phone offers to
 * kinds ("audio/*") or endings (".pdf"); he may still pick another, so whoever needs to be sure looks at the file.
 */
export function pickFile(
  accept: readonly string[] = [],
  { fromCamera = false } = {},
): Promise<File | undefined> {
  const input = document.createElement("input");
  input.type = "file";
  input.accept = accept.join(",");
  if (fromCamera) input.capture = "environment";
  // An iPhone may forget one that is no part of the page before its user has come back with a photo.
  input.hidden = true;
  document.body.append(input);
  return new Promise<File | undefined>((resolve) => {
    input.addEventListener("change", () => resolve(input.files?.[0]));
    input.addEventListener("cancel", () => resolve(undefined));
    input.click();
  }).finally(() => input.remove());
}
