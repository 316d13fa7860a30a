/**
 * The link that opened the app: its own address below "application/", or one that the address carries, as the
 * return page of a payment does. It is taken out of the address, so that a reload does not open it again.
 */
export function takeLaunchLink(): string | undefined {
  const { href, pathname, searchParams } = new URL(location.href);
  const link = searchParams.get("link") ?? (pathname.startsWith("/application/") ? href : undefined);
  if (link !== undefined) history.replaceState(history.state, "", "/");
  return link;
}
