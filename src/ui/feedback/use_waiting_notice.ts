import { useEffect, useSyncExternalStore } from "react";
import { awaitedShare } from "../../core/database/awaited_database";
import { useRoute } from "../screen/route_context";
import { showToastMessage } from "./toast";

/** Longer than data that still come may stand still. */
const untilHidden = 60_000;

/** In steps that a screen reader can follow. */
function readPercent(): number | undefined {
  const share = awaitedShare.value;
  return share === undefined ? undefined : Math.floor(share * 20) * 5;
}

/** Tells a user who waits for a page how much has come of the data that the phone needs for it first. */
export function useWaitingNotice(waits: boolean): void {
  const route = useRoute();
  const percent = useSyncExternalStore(awaitedShare.subscribe, () => (waits ? readPercent() : undefined));
  useEffect(() => {
    if (percent === undefined || !route.isOnTop) return;
    const share = percent > 0 ? `: ${percent}٪` : "";
    return showToastMessage(`اطلاعات این بخش آماده می‌شود${share}`, untilHidden);
  }, [percent, route]);
}
