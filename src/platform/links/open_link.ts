/**
 * Opens an address outside of the app. Only web addresses are opened: whatever else a server or a text names,
 * such as "javascript:", counts as not opened. The page gets no handle on the app.
 */
export function openLink(address: string): boolean {
  const url = URL.parse(address);
  if (url?.protocol !== "https:" && url?.protocol !== "http:") return false;
  // With "noopener" the browser gives no window back, so an answer of null says nothing.
  window.open(url, "_blank", "noopener,noreferrer");
  return true;
}
