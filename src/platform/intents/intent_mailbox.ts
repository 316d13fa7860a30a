/** Why the app was opened from outside: a tapped notification, a push message, a shortcut. */
export type IntentExtras = Readonly<Record<string, unknown>>;

/**
 * Intents lie in the browser's private storage until the app takes them, so that only the app's own service
 * worker and windows can post one; an address that someone else made up carries none.
 */
const storageName = "intents";
const channelName = "intents";

export async function postIntent(extras: IntentExtras): Promise<void> {
  const storage = await caches.open(storageName);
  await storage.put(`/intents/${crypto.randomUUID()}`, new Response(JSON.stringify(extras)));
  const channel = new BroadcastChannel(channelName);
  channel.postMessage(undefined);
  channel.close();
}

/** Takes the waiting intents out, each for one taker only. */
export async function takeIntents(): Promise<IntentExtras[]> {
  if (!("caches" in globalThis)) return [];
  const storage = await caches.open(storageName);
  const taken: IntentExtras[] = [];
  for (const request of await storage.keys()) {
    const response = await storage.match(request);
    // The one whose deletion succeeds has the intent; another window that read it too leaves it.
    if (response && (await storage.delete(request))) taken.push(await response.json());
  }
  return taken;
}

/** Calls the listener when an intent may wait for this window: of several, the one before the user takes it. */
export function onIntentPosted(listener: () => void): void {
  new BroadcastChannel(channelName).onmessage = () => {
    if (document.hasFocus()) listener();
  };
  window.addEventListener("focus", listener);
}
