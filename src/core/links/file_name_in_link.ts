/** The name of the file that a link leads to, as a person reads it. */
export function fileNameInLink(link: string): string {
  let readable = link;
  try {
    readable = decodeURIComponent(link);
  } catch {
    // It holds a "%" that encodes nothing.
  }
  return readable.split("/").at(-1)!;
}
