import { expect, test } from "vitest";
import { startTestSession } from "../../../service/start_test_session";
import { NotificationManager } from "../../core/notifications/notification_manager";
import type { NotificationPreferences } from "../../core/notifications/notification_preferences";
import { serviceRegistry } from "../../core/registry/service_registry";
import { SettingsStore } from "../../core/settings/settings_store";
import { NotificationCategoriesHolder } from "./notification_categories_holder";

const all: NotificationPreferences = {
  doubt: true,
  idea: true,
  wiki: true,
  competition: true,
  abstinence: true,
  notification: true,
};
const none = Object.fromEntries(Object.keys(all).map((name) => [name, false]));

async function loadHolder(stored: object) {
  const session = await startTestSession({ user: '{"id":7}' }, () =>
    Response.json({ data: { data: stored } }),
  );
  const manager = new NotificationManager(serviceRegistry.get(SettingsStore), () => {});
  serviceRegistry.registerInstanceIfAbsent(NotificationManager, manager);
  const holder = new NotificationCategoriesHolder();
  await holder.load();
  return { holder, reminders: manager.findNotificationProvider("abstinence"), ...session };
}

test.each([
  ["all on", all, true, none],
  ["all shown ones on and the hidden one off", { ...all, wiki: false }, true, none],
  ["only the hidden one on", { ...none, wiki: true }, false, all],
  ["some on", { ...none, idea: true }, "some", { ...none, idea: true }],
])("select-all with %s", async (_, stored, selection, afterwards) => {
  const { holder } = await loadHolder(stored);
  expect(holder.selection).toBe(selection);
  holder.toggleAll();
  expect(holder.state.settings).toEqual(afterwards);
});

test("what the user switched is what is saved, and the hidden kind goes back as it came", async () => {
  const { holder, reminders, requests } = await loadHolder({ ...none, wiki: true });
  holder.toggle("idea");
  await holder.save();
  expect(await requests.at(-1)?.json()).toEqual({ user_id: 7, ...none, wiki: true, idea: true });
  expect(reminders.settings.enabled).toBe(false);
});
