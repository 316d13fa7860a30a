import { ApiClient } from "../../core/api/api_client";
import { buildApiUrl } from "../../core/api/api_url";
import { readAnswerList } from "../../core/api/read_answer";
import { serviceRegistry } from "../../core/registry/service_registry";
import type { Page } from "../../ui/lists/paged_items";
import { readUserNotification, type UserNotification } from "./records/user_notification";

/** The messages that follow the one with the id `lastId`; the newest ones without it. */
export async function loadAnnouncementsPage(
  lastId: string | undefined,
  signal: AbortSignal,
): Promise<Page<UserNotification, string | undefined>> {
  const url = buildApiUrl("notification/sendBoxApi/getUserNotifications/", { lang: true });
  const answer = await serviceRegistry.get(ApiClient).getApiRequest(url, { query: { lastId }, signal });
  const items = readAnswerList(answer.json, readUserNotification);
  return { items, next: items.at(-1)?.id };
}
