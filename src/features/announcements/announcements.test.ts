import { expect, it } from "vitest";
import { startTestSession } from "../../../service/start_test_session";
import { buildApiUrl } from "../../core/api/api_url";
import { JsonRecord } from "../../core/api/json_record";
import { readUserAnswer } from "../../core/session/app_user";
import { saveUser } from "../../core/session/saved_user";
import { PagedItems } from "../../ui/lists/paged_items";
import { announcementTarget } from "./announcement_target";
import { loadAnnouncementsPage } from "./load_announcements_page";
import { readUserNotification } from "./records/user_notification";

it("loads the whole inbox, each page after the last message of the one before", async () => {
  const { client, requests } = await startTestSession();
  const url = buildApiUrl("user/userApi/loginOtpEmail/");
  await saveUser(readUserAnswer(await client.postApiRequest(url, { email: "a@b.ir", otpCode: "12345" })));
  requests.length = 0;
  const pages = new PagedItems(loadAnnouncementsPage, undefined, ({ id }) => id);
  await pages.load();
  const [first] = pages.state.items;
  const last = pages.state.items.at(-1);
  while (pages.state.hasNext) await pages.loadNext();
  const ids = pages.state.items.map(({ id }) => id);
  expect(new Set(ids).size).toBe(24);
  expect(first).toMatchObject({ title: expect.any(String), createdAt: { system: "Shamsi" } });
  const keys = requests.map((request) => new URL(request.url).searchParams.get("lastId"));
  expect(keys.slice(0, 2)).toEqual([null, last?.id]);
});

it.each([
  ["ticket", 12, { screen: "SupportTicketsPage" }],
  ["abstinence", 3, { screen: "AbstinenceProgrammeScreen", values: { id: 3 } }],
  ["idea", 42, { screen: "MyIdeaDetailsScreen", values: { id: 42 } }],
  ["idea", null, { screen: "MyIdeasScreen" }],
  ["doubt", "7", { screen: "DoubtsHistoryScreen" }],
  ["notification", 1, undefined],
  [null, 1, undefined],
])("leads from %s %s to its screen", (projectName, node, target) => {
  const message = readUserNotification(new JsonRecord({ id: "1", projectName, node }));
  expect(announcementTarget(message!)).toEqual(target);
});
