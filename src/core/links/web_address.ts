import { parseUrl } from "../../platform/links/parse_url";
import { buildSettings } from "../build_settings";

/** The place before a site's name: its ending, of two letters for a country, tells it from a folder or a file. */
const beforeHost = /^\s*(?=www\.|[\w.-]+\.(?:[a-z]{2}|com|net|org|info|app|site|online)(?:[/:?#]|\s*$))/i;

/**
 * The whole address of a picture, a file or a page, as the service and the editors of its texts write it: they leave out
 * the service's own host, and the "https://" before others. What isn't on the web gives nothing.
 */
export function webAddress(written = ""): string | undefined {
  // Such as "-", where there is none.
  if (!/[./]/.test(written)) return undefined;
  const address = written.replace(beforeHost, "https://");
  const url = parseUrl(address, buildSettings.apiOrigin);
  if (!url || !/^https?:$/.test(url.protocol)) return undefined;
  // A service behind a proxy may take itself for one without https, from which browsers load no files.
  const { apiOrigin, mediaOrigin } = buildSettings;
  if (url.protocol === "http:" && [apiOrigin, mediaOrigin].includes(`https://${url.host}`)) {
    return address.replace(/^\s*http:/i, "https:");
  }
  // A whole one stays as it is: files on the phone are found by it.
  return parseUrl(address) ? address : url.href;
}
