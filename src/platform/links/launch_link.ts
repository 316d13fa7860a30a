/** With what the language's own types lack: what the browser tells of a window that it has opened or come back to. */
interface LaunchQueue {
  setConsumer(take: (launch: { readonly targetURL?: string }) => void): void;
}

const lastLinkKey = "last_launch_link";

/** The link that an address stands for: its own below "application/", or one that it carries, as the return page of a payment does. */
function linkOf(address: string): string | undefined {
  const { href, pathname, searchParams } = new URL(address);
  return searchParams.get("link") ?? (pathname.startsWith("/application/") ? href : undefined);
}

/** The link that opened the app. It is taken out of the address, so that a reload does not open it again. */
export function takeLaunchLink(): string | undefined {
  const link = linkOf(location.href);
  if (link !== undefined) {
    history.replaceState(history.state, "", "/");
    sessionStorage.setItem(lastLinkKey, link);
  }
  return link;
}

/** Calls the listener with each link that comes into the window after the one that opened the app there. */
export function onLinkLaunched(listener: (link: string) => void): void {
  const { launchQueue } = globalThis as { launchQueue?: LaunchQueue };
  // What came while the app was starting waits there, but so does the launch that has begun the page, and after a reload
  // the last one.
  let isWaiting = true;
  launchQueue?.setConsumer?.(({ targetURL }) => {
    const link = targetURL ? linkOf(targetURL) : undefined;
    if (link === undefined || (isWaiting && link === sessionStorage.getItem(lastLinkKey))) return;
    sessionStorage.setItem(lastLinkKey, link);
    listener(link);
  });
  isWaiting = false;
}
