/// <reference lib="webworker" />
import { CacheableResponsePlugin } from "workbox-cacheable-response";
import { ExpirationPlugin } from "workbox-expiration";
import { cleanupOutdatedCaches, createHandlerBoundToURL, precacheAndRoute } from "workbox-precaching";
import { NavigationRoute, registerRoute } from "workbox-routing";
import { CacheFirst } from "workbox-strategies";
import { postIntent } from "./platform/intents/intent_mailbox";

declare const self: ServiceWorkerGlobalScope & {
  __WB_MANIFEST: Array<{ url: string; revision: string | null }>;
};

// The whole app is kept on the phone, so that it starts without a network. A new build takes over at the next start.
precacheAndRoute(self.__WB_MANIFEST);
cleanupOutdatedCaches();
registerRoute(new NavigationRoute(createHandlerBoundToURL("/index.html"), { allowlist: [/^\/(\?|$)/] }));

/** Keeps what was fetched once, the latest of it, so that pages look the same without a network. */
const keepLatest = (cacheName: string, maxEntries: number) =>
  new CacheFirst({
    cacheName,
    plugins: [
      new CacheableResponsePlugin({ statuses: [0, 200] }),
      new ExpirationPlugin({ maxEntries, maxAgeSeconds: 30 * 24 * 3600, purgeOnQuotaError: true }),
    ],
  });

registerRoute(({ request }) => request.destination === "font", keepLatest("fonts", 30));
registerRoute(({ request }) => request.destination === "image", keepLatest("pictures", 300));

self.addEventListener("notificationclick", (event) => {
  event.notification.close();
  event.waitUntil(openApp(event.notification.data, event.action));
});

/** Hands the tap to the app, which may have to be opened first. */
async function openApp(data: unknown, action: string): Promise<void> {
  if (typeof data === "object" && data !== null) await postIntent({ ...data, action });
  const windows = await self.clients.matchAll({ type: "window" });
  const app = windows.find((client) => new URL(client.url).pathname === "/");
  await (app ? app.focus() : self.clients.openWindow("/"));
}
