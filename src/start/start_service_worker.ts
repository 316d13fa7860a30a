import { followPushPermission } from "./follow_push_permission";
import { tryUntilDone } from "./try_until_done";

/** The service worker keeps the app on the phone, and takes the push messages. */
export async function startServiceWorker(): Promise<void> {
  if (!import.meta.env.PROD || !navigator.serviceWorker) return;
  void tryUntilDone(install);
  await navigator.serviceWorker.ready;
  await followPushPermission();
}

/** Fails where the host doesn't give all files of the app. Those that have come are there for the next try. */
async function install(): Promise<void> {
  const { installing } = await navigator.serviceWorker.register("/service_worker.js");
  if (!installing) return;
  await new Promise((settle) => installing.addEventListener("statechange", settle, { once: true }));
  if (installing.state === "redundant") throw new Error("The app could not be kept on the phone");
}
