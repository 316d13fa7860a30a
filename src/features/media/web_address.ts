import { parseUrl } from "../../platform/links/parse_url";

/** The whole address of a sound or a video. Whatever else than the web a text names, it gives nothing. */
export function webAddress(link: string): string | undefined {
  const url = parseUrl(link, globalThis.document?.baseURI);
  return url && /^https?:$/.test(url.protocol) ? url.href : undefined;
}
