/// <reference lib="webworker" />
import { CacheableResponsePlugin } from "workbox-cacheable-response";
import { ExpirationPlugin } from "workbox-expiration";
import {
  cleanupOutdatedCaches,
  createHandlerBoundToURL,
  matchPrecache,
  precacheAndRoute,
} from "workbox-precaching";
import { NavigationRoute, registerRoute } from "workbox-routing";
import { CacheFirst } from "workbox-strategies";
import { readPushMessage } from "./core/notifications/read_push_message";
import { addFirstPicture } from "./platform/first_picture/first_picture";
import { postIntent } from "./platform/intents/intent_mailbox";
import { takeOverMessage } from "./platform/newer_build/start_newer_build";
import { dismissAction } from "./platform/notifications/notification_content";
import { notificationOptions } from "./platform/notifications/show_notification";

declare const self: ServiceWorkerGlobalScope & {
  __WB_MANIFEST: Array<{ url: string; revision: string | null }>;
};

registerRoute(
  ({ request, url }) => request.mode === "navigate" && url.origin === location.origin && url.pathname === "/",
  async () => addFirstPicture((await matchPrecache("/index.html")) ?? (await fetch("/index.html"))),
);

// The whole app is kept on the phone, so that it starts without a network, with whatever its address carries.
precacheAndRoute(self.__WB_MANIFEST, { ignoreURLParametersMatching: [/./] });
cleanupOutdatedCaches();
registerRoute(
  new NavigationRoute(createHandlerBoundToURL("/index.html"), { allowlist: [/^\/application\//] }),
);

/** Not in the language's own types yet. */
interface RoutingEvent extends ExtendableEvent {
  addRoutes?(routes: { condition: { urlPattern: string }; source: "cache" }): Promise<void>;
}

// Files with a hash in their name never change: they come out of the store without waking this worker.
self.addEventListener("install", (event: RoutingEvent) => {
  if (event.addRoutes) {
    event.waitUntil(event.addRoutes({ condition: { urlPattern: "/built/*" }, source: "cache" }));
  }
});

/**
 * Keeps what was fetched once, the latest of it, so that pages look the same without a network. What comes from
 * another host is asked for so that its status can be read: a failure must not be kept. A host that does not allow
 * that is asked again as the page did, and nothing of it is kept.
 */
const keepLatest = (cacheName: string, maxEntries: number) =>
  new CacheFirst({
    cacheName,
    fetchOptions: { mode: "cors", credentials: "omit" },
    plugins: [
      new CacheableResponsePlugin({ statuses: [200] }),
      { handlerDidError: ({ request }) => fetch(request) },
      new ExpirationPlugin({ maxEntries, maxAgeSeconds: 30 * 24 * 3600, purgeOnQuotaError: true }),
    ],
  });

registerRoute(({ request }) => request.destination === "font", keepLatest("fonts", 30));
registerRoute(({ request }) => request.destination === "image", keepLatest("pictures", 300));

// A new build takes over when no window runs the old one any more, or when the user asks for it.
self.addEventListener("message", ({ data }) => {
  if (data === takeOverMessage) void self.skipWaiting();
});

self.addEventListener("push", (event) => {
  const content = readPushMessage(event.data?.text());
  if (content)
    event.waitUntil(self.registration.showNotification(content.title, notificationOptions(content)));
});

self.addEventListener("notificationclick", (event) => {
  event.notification.close();
  if (event.action !== dismissAction) event.waitUntil(openApp(event.notification.data, event.action));
});

/** Hands the tap to the app, which may have to be opened first. An azan has a window of its own for that. */
async function openApp(data: unknown, action: string): Promise<void> {
  const windows = await self.clients.matchAll({ type: "window", includeUncontrolled: true });
  const app = windows.find((client) => new URL(client.url).pathname !== "/azan.html");
  const azan = (data as { azan?: string } | null)?.azan;
  if (azan && !app) {
    await self.clients.openWindow(`/azan.html?alarm=${azan}`);
    return;
  }
  if (typeof data === "object" && data !== null) await postIntent({ ...data, action });
  await (app ? app.focus() : self.clients.openWindow("/"));
}
