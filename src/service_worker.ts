/// <reference lib="webworker" />

import { cacheNames } from "workbox-core";
import { ExpirationPlugin } from "workbox-expiration";
import {
  addPlugins,
  cleanupOutdatedCaches,
  createHandlerBoundToURL,
  matchPrecache,
  precacheAndRoute,
} from "workbox-precaching";
import { NavigationRoute, registerRoute } from "workbox-routing";
import { CacheFirst } from "workbox-strategies";
import { readPushMessage } from "./core/notifications/read_push_message";
import { letOthersGoFirst } from "./platform/connectivity/go_first";
import { addFirstPicture } from "./platform/first_picture/first_picture";
import { postIntent } from "./platform/intents/intent_mailbox";
import { takeOverMessage } from "./platform/newer_build/fetch_newer_build";
import { dismissAction } from "./platform/notifications/notification_content";
import { notificationOptions } from "./platform/notifications/show_notification";
import { pictureStorage } from "./platform/restart/restart_app";

interface AppFile {
  url: string;
  /** None where the address names the content. */
  revision: string | null;
  /** None for a page. */
  integrity?: string;
}

declare const self: ServiceWorkerGlobalScope & { __WB_MANIFEST: AppFile[] };

registerRoute(
  ({ request, url }) => request.mode === "navigate" && url.origin === location.origin && url.pathname === "/",
  async () => {
    const page = (await matchPrecache("/index.html")) ?? (await fetch("/index.html"));
    // A picture that can't be read must not keep the app from opening.
    return addFirstPicture(page.clone()).catch(() => page);
  },
);

// The whole app is kept on the phone, so that it starts without a network, with whatever its address carries.
const appFiles: AppFile[] = self.__WB_MANIFEST;
// It is put there file by file, which over a slow network takes minutes. So others come towards it from the end.
self.addEventListener("install", (event) => event.waitUntil(keepSideBySide()));
addPlugins([
  {
    requestWillFetch: async ({ request, event }) => {
      if (event?.type === "install") await letOthersGoFirst();
      return request;
    },
    cacheWillUpdate: async ({ request, response }) =>
      !request.url.endsWith(".html") || (await isOwnPage(response.clone())) ? response : null,
  },
]);
precacheAndRoute(appFiles, { ignoreURLParametersMatching: [/./] });
cleanupOutdatedCaches();
registerRoute(
  new NavigationRoute(createHandlerBoundToURL("/index.html"), { allowlist: [/^\/application\//] }),
);

/** A page of this build names files of this build alone, whatever a content blocker has written into it. */
async function isOwnPage(page: Response): Promise<boolean> {
  const named = [...(await page.text()).matchAll(/="\/(built\/[^"]+)"/g)];
  return named.length > 0 && named.every(([, file]) => appFiles.some(({ url }) => url === file));
}

/** What fails here is fetched once more, and its failure told, when its turn comes. */
async function keepSideBySide(): Promise<void> {
  const cache = await caches.open(cacheNames.precache);
  const waiting = appFiles.filter(({ revision }) => revision === null);
  const keep = async ({ url, integrity }: AppFile): Promise<void> => {
    if (await cache.match(url)) return;
    await letOthersGoFirst();
    // The browser's own store may hold a wrong answer, for as long as that asked for.
    const addPast = (store: RequestCache) => cache.add(new Request(url, { integrity, cache: store }));
    await addPast("default").catch(() => addPast("reload"));
  };
  const keepNext = async (): Promise<void> => {
    for (let file = waiting.pop(); file; file = waiting.pop()) await keep(file).catch(() => {});
  };
  await Promise.all(Array.from({ length: 8 }, keepNext));
}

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

/** Bytes. Photos straight from a camera have many more: a few pages of them would fill a phone. */
const largestKept = 2_000_000;

async function isWorthKeeping(answer: Response): Promise<boolean> {
  // A page in place of a picture, such as the sign-in of a hotspot, would stay for weeks. What else a host calls its
  // pictures says little: many know only "application/octet-stream".
  if (answer.status !== 200 || answer.headers.get("content-type")?.startsWith("text/html")) return false;
  const size = Number(answer.headers.get("content-length")) || (await answer.clone().blob()).size;
  return size <= largestKept;
}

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
      {
        cacheWillUpdate: async ({ response }) => {
          if (await isWorthKeeping(response)) return response;
          // Unread, it would pile up in the memory.
          void response.body?.cancel();
          return null;
        },
      },
      { handlerDidError: ({ request }) => fetch(request) },
      new ExpirationPlugin({ maxEntries, maxAgeSeconds: 30 * 24 * 3600, purgeOnQuotaError: true }),
    ],
  });

registerRoute(({ request }) => request.destination === "font", keepLatest("fonts", 30));
registerRoute(({ request }) => request.destination === "image", keepLatest(pictureStorage, 300));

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
