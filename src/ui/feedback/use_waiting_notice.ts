import { useEffect, useSyncExternalStore } from "react";
import { awaitedShare } from "../../core/database/awaited_database";
import { useRoute } from "../screen/route_context";
import { showToastMessage } from "./toast";

const patience = 5000;

/** Longer than data that still come may stand still. */
const untilHidden = 60_000;

/** In steps that a screen reader can follow. */
function readPercent(): number | undefined {
  const share = awaitedShare.value;
  return share === undefined ? undefined : Math.floor(share * 20) * 5;
}

/**
 * Tells a user who waits for a page what it waits for: data that have to come to the phone first, or a service that has
 * not answered for a while. The request itself gives up later.
 */
export function useWaitingNotice(waits: boolean): void {
  const route = useRoute();
  const percent = useSyncExternalStore(awaitedShare.subscribe, () => (waits ? readPercent() : undefined));
  const waitsForService = waits && percent === undefined;

  useEffect(() => {
    if (percent === undefined || !route.isOnTop) return;
    const share = percent > 0 ? `: ${percent}٪` : "";
    return showToastMessage(`اطلاعات این بخش آماده می‌شود${share}`, untilHidden);
  }, [percent, route]);

  useEffect(() => {
    if (!waitsForService) return;
    let hide: (() => void) | undefined;
    const timer = setTimeout(() => {
      if (route.isOnTop) hide = showToastMessage("سرور هنوز پاسخ نداده است. لطفاً اتصال خود را بررسی کنید.");
    }, patience);
    return () => {
      clearTimeout(timer);
      hide?.();
    };
  }, [waitsForService, route]);
}
