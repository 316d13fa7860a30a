import { saveFile } from "../files/save_file";
import { parseUrl } from "./parse_url";

/** Opens a page of the web outside of the app, and gives it no handle on that. */
export function openPage(page: URL): void {
  window.open(page, "_blank", "noopener,noreferrer");
}

/**
 * Anyone may have put a file on the host that serves the app too. As a page it would be a part of the app, with all
 * that it may read.
 */
const isFileOfOwnHost = ({ origin, pathname }: URL) =>
  origin === location.origin && pathname !== "/" && !pathname.startsWith("/application/");

/**
 * Opens an address that a server or a text names outside of the app. Only web addresses are opened: whatever else it
 * is, such as "javascript:", counts as not opened. Addresses of another app of the phone, such as mail, open where the
 * caller names their schemes.
 */
export function openLink(address: string, otherSchemes: readonly string[] = []): boolean {
  const url = parseUrl(address);
  if (url && otherSchemes.includes(url.protocol)) {
    location.href = url.href;
    return true;
  }
  if (url?.protocol !== "https:" && url?.protocol !== "http:") return false;
  if (isFileOfOwnHost(url)) saveFile(url.href);
  else openPage(url);
  return true;
}
