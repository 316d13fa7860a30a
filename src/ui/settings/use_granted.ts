import { useSyncExternalStore } from "react";
import { notificationPermission } from "../../platform/notifications/notification_permission";

/** What a function of `granted_permissions.ts` tells, also once the user has changed it. */
export const useGranted = (areGranted: () => boolean): boolean =>
  useSyncExternalStore(followPermission, areGranted);

function followPermission(listener: () => void): () => void {
  let recheck: ReturnType<typeof setTimeout> | undefined;
  const stop = notificationPermission.onChange(() => {
    listener();
    // The device takes a moment to tell what was just changed in its settings.
    clearTimeout(recheck);
    recheck = setTimeout(listener, 500);
  });
  return () => {
    clearTimeout(recheck);
    stop();
  };
}
