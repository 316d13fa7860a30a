import type { NotificationContent } from "./notification_content";

/** What a service worker may show beyond the common options. */
interface WorkerNotificationOptions extends NotificationOptions {
  vibrate?: readonly number[];
  renotify?: boolean;
  actions?: Array<{ action: string; title: string }>;
}

/** Shows a notification through the service worker. False where the browser or the user does not allow it. */
export async function showSystemNotification(content: NotificationContent): Promise<boolean> {
  if (globalThis.Notification?.permission !== "granted") return false;
  const registration = await navigator.serviceWorker?.getRegistration();
  if (!registration?.active) return false;
  await registration.showNotification(content.title, notificationOptions(content));
  return true;
}

/** Takes away what is still shown: all of it, or what stands under a tag and has such a payload. */
export async function closeSystemNotifications(
  tag?: string,
  isMeant: (payload: NotificationContent["payload"]) => boolean = () => true,
): Promise<void> {
  const registration = await navigator.serviceWorker?.getRegistration();
  // Views in which other apps show a link know no notifications.
  for (const notification of (await registration?.getNotifications?.({ tag })) ?? []) {
    if (isMeant(notification.data)) notification.close();
  }
}

/** A notification as the browser takes it. */
export function notificationOptions({
  silent,
  vibrationPattern,
  ...content
}: NotificationContent): WorkerNotificationOptions {
  return {
    body: content.body,
    silent,
    // The browser's patterns begin without the rest, and a silent notification takes none.
    ...(!silent && vibrationPattern && { vibrate: vibrationPattern.slice(1) }),
    data: content.payload,
    ...(content.tag && { tag: content.tag, renotify: true }),
    dir: "auto",
    icon: "/images/app_icon_192.png",
    requireInteraction: content.locked ?? false,
    actions: content.actions?.map(({ key, label }) => ({ action: key, title: label })),
  };
}
