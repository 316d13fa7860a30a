import { saveFile } from "../files/save_file";
import { parseUrl } from "./parse_url";

const isWebPage = ({ protocol }: URL) => protocol === "https:" || protocol === "http:";
/** What other apps of the phone open: mail, calls and maps. */
const phoneSchemes: readonly string[] = ["mailto:", "tel:", "geo:"];

/** Opens a page of the web outside of the app, and gives it no handle on that. Any other address gives false. */
export function openPage(address: string): boolean {
  const page = parseUrl(address);
  if (!page || !isWebPage(page)) return false;
  window.open(page, "_blank", "noopener,noreferrer");
  return true;
}

/**
 * As `openPage`, for when the tap that asks for the page is over. False when the browser refuses it then, which it would
 * not tell with "noopener".
 */
export function openPageIfAllowed(page: URL): boolean {
  const opened = window.open(page, "_blank");
  if (opened) opened.opener = null;
  return opened !== null;
}

/**
 * Opens an address that somebody has written, outside of the app. Anyone may have put a file on the host that serves
 * the app too: as a page it would be a part of the app, with all that it may read, so it is saved. What is neither of
 * the web nor for another app of the phone, such as "javascript:", gives false.
 */
export function openLink(address: string): boolean {
  const url = parseUrl(address);
  if (!url) return false;
  if (phoneSchemes.includes(url.protocol)) {
    location.href = url.href;
    return true;
  }
  if (!isWebPage(url) || url.origin !== location.origin || url.pathname === "/") return openPage(address);
  saveFile(url.href);
  return true;
}
