import { parseUrl } from "./parse_url";

/**
 * Opens an address outside of the app. Only web addresses are opened: whatever else a server or a text names,
 * such as "javascript:", counts as not opened. The page gets no handle on the app. Addresses of another app of the
 * phone, such as mail, open where the caller names their schemes.
 */
export function openLink(address: string, otherSchemes: readonly string[] = []): boolean {
  const url = parseUrl(address);
  if (url && otherSchemes.includes(url.protocol)) {
    location.href = url.href;
    return true;
  }
  if (url?.protocol !== "https:" && url?.protocol !== "http:") return false;
  // With "noopener" the browser gives no window back, so an answer of null says nothing.
  window.open(url, "_blank", "noopener,noreferrer");
  return true;
}
