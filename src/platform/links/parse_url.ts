/** An address in its parts, or nothing for a text that is none: `URL.parse`, which phones of 2023 don't have yet. */
export function parseUrl(text: string, base?: string): URL | undefined {
  try {
    return new URL(text, base);
  } catch {
    return undefined;
  }
}
