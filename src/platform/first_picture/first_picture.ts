/**
 * The main page as it was last drawn. The service worker puts it into the page that it serves, so that the next
 * start shows it while the scripts are still loading; the app's own first picture then takes its place.
 */
interface FirstPicture {
  readonly markup: string;
  /** The script that it was drawn by: another build has other styles. */
  readonly script: string;
}

export const firstPictureStorage = "first-picture";
const address = "/first-picture";
const emptyRoot = '<div id="root"></div>';

/** Many times as long as any that shows something. A longer one would hold each start up. */
const longestMarkup = 2_000_000;

export async function keepFirstPicture(picture: FirstPicture): Promise<void> {
  if (picture.markup.length > longestMarkup) return;
  const storage = await globalThis.caches?.open(firstPictureStorage);
  await storage?.put(address, new Response(JSON.stringify(picture)));
}

/**
 * What the page asks for ahead of its scripts. Where there is a picture, the app asks the service itself, in the user's
 * name, and the fonts are on the phone: asking for them would hold the picture up.
 */
const firstRequest = /<link rel="preload"[^>]*>|<script>earlyAnswers[^<]*<\/script>/g;

/** For the service worker: the page with the picture in it. */
export async function addFirstPicture(page: Response): Promise<Response> {
  const kept = await caches.match(address, { cacheName: firstPictureStorage });
  if (!kept) return page;
  const { markup, script }: FirstPicture = await kept.json();
  const html = (await page.text()).replaceAll(firstRequest, "");
  const filled = html.includes(script)
    ? html.replace(emptyRoot, () => `<div id="root"><div id="first-picture" inert>${markup}</div></div>`)
    : html;
  // The host's headers keep the page safe. These two are about the file as it came.
  const headers = new Headers(page.headers);
  headers.delete("content-encoding");
  headers.delete("content-length");
  return new Response(filled, { headers });
}
