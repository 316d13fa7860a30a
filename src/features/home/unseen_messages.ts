import { ApiClient } from "../../core/api/api_client";
import { buildApiUrl } from "../../core/api/api_url";
import { appNavigator } from "../../core/navigation/navigation";
import type { Route } from "../../core/navigation/navigator";
import { serviceRegistry } from "../../core/registry/service_registry";
import { hasAccessToken } from "../../core/session/session_tokens";
import { signedInNotifier } from "../../core/session/signed_in_notifier";
import { Notifier } from "../../core/state/notifier";
import { nextPaint } from "../../ui/screen/next_paint";

/** How many messages of the support the user has not seen; 0 also when nobody knows. */
export const unseenMessageCount = new Notifier(0);

let lastKnown = 0;
/** As it was last told, though the service may not answer now. */
export const lastUnseenMessageCount = (): number => lastKnown;

let lastRefresh = 0;

async function refreshUnseenMessageCount(): Promise<void> {
  lastRefresh += 1;
  const refresh = lastRefresh;
  const count = hasAccessToken() ? await fetchCount().catch(() => undefined) : 0;
  // The user may have signed out meanwhile.
  if (refresh !== lastRefresh) return;
  unseenMessageCount.value = count ?? 0;
  lastKnown = count ?? lastKnown;
}

async function fetchCount(): Promise<number> {
  const url = buildApiUrl("ticket/ticketApi/getUnssenMessagesNum/");
  const answer = await serviceRegistry.get(ApiClient).getApiRequest(url);
  return answer.json.record("data").integer("unseenMessagesCount") ?? 0;
}

/**
 * Counts anew whenever the user comes back to the main page, where the count shows, from another screen, and when he
 * signs in or out.
 */
export function followUnseenMessages(mainPage: Route): () => void {
  void nextPaint().then(refreshUnseenMessageCount);
  const navigator = appNavigator();
  let isShown = true;
  const stops = [
    signedInNotifier.subscribe(() => void refreshUnseenMessageCount()),
    navigator.subscribe(() => {
      const wasShown = isShown;
      isShown = navigator.topScreen === mainPage;
      if (isShown && !wasShown) void refreshUnseenMessageCount();
    }),
  ];
  return () => {
    for (const stop of stops) stop();
  };
}
