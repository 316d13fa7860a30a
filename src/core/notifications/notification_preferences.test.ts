import { expect, it } from "vitest";
import { startTestSession } from "../../../service/start_test_session";
import { buildApiUrl } from "../api/api_url";
import { readUserAnswer } from "../session/app_user";
import { saveUser } from "../session/saved_user";
import { loadNotificationPreferences, saveNotificationPreferences } from "./notification_preferences";

it("gives back what was saved, and sends nothing else", async () => {
  const { client, requests } = await startTestSession();
  const url = buildApiUrl("user/userApi/loginOtpEmail/");
  await saveUser(readUserAnswer(await client.postApiRequest(url, { email: "a@b.ir", otpCode: "12345" })));
  const loaded = await loadNotificationPreferences();
  expect(requests.at(-1)?.url).toContain("user_id=1");
  const changed = { ...loaded, idea: !loaded.idea };
  await saveNotificationPreferences(changed);
  expect(await requests.at(-1)?.json()).toEqual({ user_id: 1, ...changed });
  expect(await loadNotificationPreferences()).toEqual(changed);
});
