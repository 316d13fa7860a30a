import { handleGlobalException } from "../../core/logging/handle_global_exception";
import { signedInNotifier } from "../../core/session/signed_in_notifier";
import { onInternetConnected } from "../../platform/connectivity/connectivity";
import { sendAllCounts } from "./counting/send_counts";
import { fetchBroker } from "./live/broker";

/** Sends what was counted without a network or as the app was closed, and learns where the live totals come from. */
export function followCounts(): void {
  const send = () => {
    if (signedInNotifier.value) sendAllCounts().catch(handleGlobalException);
  };
  const start = () => {
    send();
    if (signedInNotifier.value) fetchBroker().catch(handleGlobalException);
  };
  onInternetConnected(send);
  document.addEventListener("visibilitychange", () => {
    if (document.hidden) send();
  });
  signedInNotifier.subscribe(start);
  start();
}
