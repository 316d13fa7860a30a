import { useEffect } from "react";
import { useRoute } from "../screen/route_context";
import { showToastMessage } from "./toast";

const patience = 5000;

/** Tells a user who waits for a page that the service has not answered yet. The request itself gives up later. */
export function useWaitingNotice(waits: boolean): void {
  const route = useRoute();
  useEffect(() => {
    if (!waits) return;
    const timer = setTimeout(() => {
      if (route.isOnTop) showToastMessage("سرور هنوز پاسخ نداده است. لطفاً اتصال خود را بررسی کنید.");
    }, patience);
    return () => clearTimeout(timer);
  }, [waits, route]);
}
