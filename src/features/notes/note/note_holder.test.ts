import { beforeEach, expect, test, vi } from "vitest";
import { openTestDatabases } from "../../../../service/open_test_databases";
import { signInAs, startTestSession } from "../../../../service/start_test_session";
import { NotificationManager } from "../../../core/notifications/notification_manager";
import { serviceRegistry } from "../../../core/registry/service_registry";
import { forgetEndedSession } from "../../../core/session/clear_local_session";
import { SettingsStore } from "../../../core/settings/settings_store";
import { saveNote, searchNotes } from "../data/note_store";
import { NoteHolder } from "./note_holder";

const ring = vi.fn();

beforeEach(async () => {
  ring.mockClear();
  await startTestSession();
  await openTestDatabases();
  const manager = new NotificationManager(serviceRegistry.get(SettingsStore), ring);
  serviceRegistry.registerInstanceIfAbsent(NotificationManager, manager);
});

test("what was written without a title stands in the next new note, until it is saved or thrown away", async () => {
  const read = () => new NoteHolder().state.description;

  new NoteHolder().change({ description: "متن" });
  const later = new NoteHolder();
  expect(later.state.description).toBe("متن");
  later.change({ title: "عنوان" });
  const saved = await later.save();
  expect(read()).toBe("");

  new NoteHolder(saved).change({ description: "متن دیگر" });
  expect(read()).toBe("");
  const last = new NoteHolder();
  last.change({ description: "متن" });
  last.discard();
  expect(read()).toBe("");
});

test("a note that was saved after its user's session had ended isn't begun once more", async () => {
  await signInAs("09123456789");
  const holder = new NoteHolder();
  holder.change({ title: "خرید" });
  await forgetEndedSession();
  holder.change({ description: "نان" });
  await holder.save();
  await signInAs("09123456789");
  expect(new NoteHolder().state.title).toBe("");
});

test("a time that has passed while one wrote rings once, whichever window saves the note", async () => {
  const holder = new NoteHolder();
  holder.change({ title: "خرید", description: "نان", reminderTime: Date.now() - 1000 });
  const elsewhere = new NoteHolder();
  const saved = await holder.save();
  await vi.waitFor(() => expect(ring).toHaveBeenCalled());
  await elsewhere.save();
  const later = new NoteHolder(saved);
  later.change({ description: "نان و شیر" });
  await later.save();
  expect(ring).toHaveBeenCalledOnce();
});

test("a note is found by its title and its text, whichever letters and digits are typed", async () => {
  await saveNote({ title: "نوبت علی", description: "ساعت 12", reminderTime: null });
  await saveNote({ title: "خرید", description: "نان", reminderTime: null });
  const titles = async (words: string) => (await searchNotes(words)).map(({ title }) => title);
  expect([await titles("علي"), await titles("۱۲"), await titles("۱۳")]).toEqual([
    ["نوبت علی"],
    ["نوبت علی"],
    [],
  ]);
});
