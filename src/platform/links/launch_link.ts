/** With what the language's own types lack: what the browser tells of a window that it has opened or come back to. */
interface LaunchQueue {
  setConsumer(take: (launch: { readonly targetURL?: string }) => void): void;
}

/** The link that an address stands for: its own below "application/", or one that it carries, as the return page of a payment does. */
function linkOf(address: string): string | undefined {
  const { href, pathname, searchParams } = new URL(address);
  return searchParams.get("link") ?? (pathname.startsWith("/application/") ? href : undefined);
}

/** The link that opened the app. It is taken out of the address, so that a reload does not open it again. */
export function takeLaunchLink(): string | undefined {
  const link = linkOf(location.href);
  if (link !== undefined) history.replaceState(history.state, "", "/");
  return link;
}

/** Calls the listener with each link that comes into the window while the app runs there. */
export function onLinkLaunched(listener: (link: string) => void): void {
  const { launchQueue } = globalThis as { launchQueue?: LaunchQueue };
  // The launch that has begun the page waits there as well, also after a reload.
  let isWaiting = true;
  launchQueue?.setConsumer?.(({ targetURL }) => {
    const link = !isWaiting && targetURL ? linkOf(targetURL) : undefined;
    if (link !== undefined) listener(link);
  });
  isWaiting = false;
}
