/** Puts what lies at an address of the app or its host into the user's own folder of downloads. */
export function saveFile(address: string, name = ""): void {
  const link = document.createElement("a");
  link.href = address;
  link.download = name;
  // Should the host lead elsewhere after all, the app stays.
  link.target = "_blank";
  link.rel = "noopener";
  link.click();
}
