import { saveFile } from "../files/save_file";
import { parseUrl } from "./parse_url";

const isWebPage = ({ protocol }: URL) => protocol === "https:" || protocol === "http:";
/** What other apps of the phone open: mail, calls and maps. */
const phoneSchemes: readonly string[] = ["mailto:", "tel:", "geo:"];

/** Opens a page of the web outside of the app, and gives it no handle on that. Any other address gives false. */
export function openPage(address: string): boolean {
  const page = parseUrl(address);
  if (!page || !isWebPage(page)) return false;
  openPageOrLeave(page);
  return true;
}

/**
 * As `openPage`. Views in which other apps show a link may open no windows: there the page takes the place of the app.
 * Gives whether the app stays: where it doesn't, to close a dialog would end the loading of the page.
 */
export function openPageOrLeave(page: URL): boolean {
  // On the home screen, the app is in no such view.
  const stays = openPageIfAllowed(page) || matchMedia("(display-mode: standalone)").matches;
  if (!stays) location.assign(page);
  return stays;
}

/**
 * Opens a page in a window of its own. False when the browser refuses it, as it does when the tap that asks for the page
 * is over. With "noopener" it would not tell.
 */
export function openPageIfAllowed(page: URL): boolean {
  const opened = window.open(page, "_blank");
  if (opened) opened.opener = null;
  // A view with one window alone may give that.
  return opened !== null && opened !== window;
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
