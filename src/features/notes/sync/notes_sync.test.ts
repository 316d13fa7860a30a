import { afterEach, beforeEach, expect, test, vi } from "vitest";
import { openTestDatabases } from "../../../../service/open_test_databases";
import { signInAs, startSignedInTestSession } from "../../../../service/start_test_session";
import type { ApiClient } from "../../../core/api/api_client";
import { ApiError } from "../../../core/api/api_error";
import { buildApiUrl } from "../../../core/api/api_url";
import { openApplicationDatabase } from "../../../core/database/open_databases";
import { NotificationManager } from "../../../core/notifications/notification_manager";
import { serviceRegistry } from "../../../core/registry/service_registry";
import { signOut } from "../../../core/session/sign_out";
import { SettingsStore } from "../../../core/settings/settings_store";
import { DataSyncManager } from "../../../core/sync/data_sync_manager";
import { deviceRecord } from "../../../core/sync/device_record";
import { EngineDatabase } from "../../../platform/database/engine_database";
import { deleteNote, listNotes, saveNote } from "../data/note_store";
import { cancelNotifications, rescheduleNote } from "../data/notifications";
import { deleteReminder, listReminders, saveReminder } from "../data/reminder_store";
import { NoteHolder } from "../note/note_holder";
import type { ReminderEntries } from "../records/reminder";
import { newRepeatRule } from "../records/repeat_rule";
import { syncNotesAndReminders } from "./start_sync";

const hour = 3_600_000;
const start = new Date(2026, 7, 5, 9).getTime();
let client: ApiClient;
let requests: Request[];
/** Runs while the service works on a sync. */
let meanwhile: (() => Promise<unknown>) | undefined;
let failingPath: string | undefined;
/** What comes from there. */
let failure: () => Response;

beforeEach(async () => {
  vi.useFakeTimers({ now: start, toFake: ["Date"] });
  meanwhile = undefined;
  failingPath = undefined;
  failure = () => Response.json({}, { status: 500 });
  const session = await startSignedInTestSession({}, (request) => {
    if (failingPath && request.url.includes(failingPath)) return failure();
    return undefined;
  });
  ({ client, requests } = session);
  await openTestDatabases();
  const settings = serviceRegistry.get(SettingsStore);
  serviceRegistry.registerInstanceIfAbsent(NotificationManager, new NotificationManager(settings, () => {}));
  serviceRegistry.registerInstanceIfAbsent(DataSyncManager, new DataSyncManager(settings, deviceRecord));
  const post = client.postApiRequest.bind(client);
  vi.spyOn(client, "postApiRequest").mockImplementation(async (url, ...rest) => {
    const answer = await post(url, ...rest);
    if (url.includes("/sync")) await meanwhile?.();
    return answer;
  });
});

afterEach(() => {
  vi.restoreAllMocks();
  vi.useRealTimers();
  vi.unstubAllEnvs();
});

const passTime = (time = hour) => vi.setSystemTime(Date.now() + time);

/** As another phone of the user would: it sends its changes and hears of what is new since a time. */
async function otherPhone(
  kind: "noteApi/syncNotes" | "reminderApi/syncReminders",
  body = {},
  lastUpdate = 0,
) {
  const url = buildApiUrl(`note/${kind}/`, { lang: true });
  const hook = meanwhile;
  meanwhile = undefined;
  const { json } = await client.postApiRequest(url, { ...body, lastUpdate });
  meanwhile = hook;
  // biome-ignore lint/suspicious/noExplicitAny: the service's own words
  return json.record("data").value as any;
}

const titles = async () => (await listNotes()).map(({ title }) => title);
const ringing = () =>
  JSON.parse(serviceRegistry.get(SettingsStore).readText("SCHEDULED_NOTIFICATIONS") ?? "[]").map(
    ({ content, next }: { content: { title: string }; next: number }) => [
      content.title,
      (next - start) / hour,
    ],
  );
const note = (title: string, reminderTime: number | null = null) => ({
  title,
  description: "متن",
  reminderTime,
});
const reminder = (title: string, more: Partial<ReminderEntries> = {}): ReminderEntries => ({
  title,
  description: null,
  location: null,
  link: null,
  reminderTime: start + 24 * hour,
  color: 3,
  categoryId: null,
  alerts: [0],
  repeats: false,
  ...more,
});

test("a change and an end go out again after an answer that isn't one to them", async () => {
  const [changed, ended] = [await saveNote(note("خرید")), await saveNote(note("سفر"))];
  await syncNotesAndReminders();
  passTime();
  await saveNote(note("خرید نان"), changed.id);
  await deleteNote(ended.id);
  failingPath = "syncNotes";
  failure = () => Response.json({ data: [] });
  await syncNotesAndReminders();
  failingPath = undefined;
  passTime();
  await syncNotesAndReminders();
  const { serverUpdates, serverDeletes } = await otherPhone("noteApi/syncNotes", {}, start + 1);
  expect(serverUpdates).toMatchObject([{ title: "خرید نان" }]);
  expect(serverDeletes).toHaveLength(1);
});

test.each([
  ["left alone", async () => {}, ["الف"]],
  [
    "changed",
    async (noteId: number, reminderId: number) => {
      await saveNote(note("نو"), noteId);
      await saveReminder(reminder("نو"), reminderId);
    },
    ["نو"],
  ],
  [
    "deleted",
    async (noteId: number, reminderId: number) => {
      await deleteNote(noteId);
      await deleteReminder(reminderId);
    },
    [],
  ],
  [
    "changed on another phone",
    async () => {
      const change = ({ id }: { id: number }) => ({ id, title: "نو", text: "متن" });
      const notes = (await otherPhone("noteApi/syncNotes")).serverCreates;
      await otherPhone("noteApi/syncNotes", { editedNotes: notes.map(change) });
      const reminders = (await otherPhone("reminderApi/syncReminders")).serverCreates;
      await otherPhone("reminderApi/syncReminders", { editedReminder: reminders.map(change) });
    },
    ["نو"],
  ],
])(
  "what has arrived without an answer, and is then %s, is there once and so everywhere",
  async (_, act, left) => {
    const savedNote = await saveNote(note("الف"));
    const savedReminder = await saveReminder(reminder("الف"));
    meanwhile = async () => {
      throw new ApiError("offline");
    };
    await syncNotesAndReminders();
    meanwhile = undefined;
    passTime();
    await act(savedNote.id, savedReminder.id);
    passTime();
    await syncNotesAndReminders();
    expect([await titles(), (await listReminders()).map(({ title }) => title)]).toEqual([left, left]);
    for (const kind of ["noteApi/syncNotes", "reminderApi/syncReminders"] as const) {
      const { serverCreates } = await otherPhone(kind);
      expect(serverCreates.map(({ title }: { title: string }) => title)).toEqual(left);
    }
    requests.length = 0;
    passTime();
    await saveNote(note("ب"));
    await syncNotesAndReminders();
    expect(requests.filter(({ url }) => url.includes("syncNotes"))).toHaveLength(1);
  },
);

test("a note goes to the other phones once, with its changes and its end", async () => {
  const { id } = await saveNote(note("خرید", start + 2 * hour));
  failingPath = "setDeviceIEMI";
  await syncNotesAndReminders();
  failingPath = undefined;
  await syncNotesAndReminders(true);
  const { serverCreates } = await otherPhone("noteApi/syncNotes");
  expect(serverCreates).toMatchObject([
    { title: "خرید", reminderDateObj: { jalali_date: "1405-05-14", jalali_time: "11:00:00" } },
  ]);

  passTime();
  await saveNote(note("خرید نان"), id);
  await syncNotesAndReminders();
  expect((await otherPhone("noteApi/syncNotes", {}, start + 1)).serverUpdates).toMatchObject([
    { title: "خرید نان" },
  ]);

  passTime();
  await deleteNote(id);
  await syncNotesAndReminders();
  expect((await otherPhone("noteApi/syncNotes", {}, start + 1)).serverDeletes).toHaveLength(1);
  requests.length = 0;
  passTime();
  await syncNotesAndReminders();
  expect(requests).toHaveLength(0);
});

test("a note keeps its own dates and its place on another phone, and when it comes back as it was", async () => {
  const date = async () =>
    (await listNotes()).map(({ title, updatedAt }) => [title, (updatedAt - start) / hour]);
  const createdNotes = [
    { mobile_id: 1, title: "سفر", text: "متن", createdAt: "2026-08-05T09:30:00.000" },
    { mobile_id: 2, title: "خرید", text: "متن", createdAt: "2026-08-05T10:00:00.000" },
  ];
  const older = ["سفر", 0.5];
  await otherPhone("noteApi/syncNotes", { createdNotes });
  passTime(5 * hour);
  await syncNotesAndReminders(true);
  expect(await date()).toEqual([["خرید", 1], older]);

  const [{ id }] = (await otherPhone("noteApi/syncNotes")).serverCreates;
  passTime();
  const edit = (title: string) =>
    otherPhone("noteApi/syncNotes", {
      editedNotes: [{ id, title, text: "متن", modifiedAt: "2026-08-05T14:30:00.000" }],
    });
  await edit("خرید");
  passTime();
  await syncNotesAndReminders(true);
  expect(await date()).toEqual([["خرید", 1], older]);
  passTime();
  await edit("خرید نان");
  passTime();
  await syncNotesAndReminders(true);
  expect(await date()).toEqual([["خرید نان", 5.5], older]);
});

test("what the user does while a sync is under way is neither lost nor undone", async () => {
  const edited = await saveNote(note("الف"));
  const deleted = await saveNote(note("ب"));
  await syncNotesAndReminders();
  const [, { id }] = (await otherPhone("noteApi/syncNotes")).serverCreates;
  passTime();
  await otherPhone("noteApi/syncNotes", { editedNotes: [{ id, title: "از گوشی دیگر", text: "متن" }] });
  passTime();
  meanwhile = async () => {
    meanwhile = undefined;
    passTime(1);
    await saveNote(note("الف نو"), edited.id);
    await deleteNote(deleted.id);
  };
  await syncNotesAndReminders(true);
  passTime();
  await syncNotesAndReminders();
  expect(await titles()).toEqual(["از گوشی دیگر", "الف نو"]);
  const news = await otherPhone("noteApi/syncNotes");
  expect(news.serverCreates.map(({ title }: { title: string }) => title)).toEqual(["از گوشی دیگر", "الف نو"]);
  expect(news.serverDeletes).toHaveLength(1);
});

test.each([
  ["changes it", (id: number) => saveNote(note("اینجا"), id), ["آنجا", "اینجا"]],
  ["deletes it", deleteNote, ["آنجا"]],
  [
    "is writing in it",
    async (id: number) => {
      const holder = new NoteHolder((await listNotes()).find((one) => one.id === id));
      holder.change({ title: "اینجا" });
      await syncNotesAndReminders(true);
      await holder.save();
    },
    ["آنجا", "اینجا"],
  ],
  [
    "changes it anew after a change that had no answer",
    async (id: number) => {
      await saveNote(note("میان"), id);
      failingPath = "syncNotes";
      await syncNotesAndReminders();
      failingPath = undefined;
      await saveNote(note("اینجا"), id);
    },
    ["آنجا", "اینجا"],
  ],
])("a text that another phone has written stays when the user %s here", async (_, act, left) => {
  const { id } = await saveNote(note("الف"));
  await syncNotesAndReminders();
  // As a version without the column for them left the row.
  await (await openApplicationDatabase()).execute("UPDATE notes SET knownTexts = NULL");
  const [item] = (await otherPhone("noteApi/syncNotes")).serverCreates;
  passTime();
  await otherPhone("noteApi/syncNotes", { editedNotes: [{ id: item.id, title: "آنجا", text: "متن" }] });
  passTime();
  await act(id);
  for (let run = 0; run < 2; run += 1) {
    await syncNotesAndReminders(true);
    passTime();
  }
  expect((await titles()).sort()).toEqual(left);
  const { serverCreates } = await otherPhone("noteApi/syncNotes");
  expect(serverCreates.map(({ title }: { title: string }) => title).sort()).toEqual(left);
});

test("what the user writes in the very moment when news of the note come in stays, and so do they", async () => {
  const { id } = await saveNote(note("الف"));
  await syncNotesAndReminders();
  const [item] = (await otherPhone("noteApi/syncNotes")).serverCreates;
  passTime();
  await otherPhone("noteApi/syncNotes", { editedNotes: [{ id: item.id, title: "آنجا", text: "متن" }] });
  passTime();
  const write = EngineDatabase.prototype.transaction;
  const spy = vi.spyOn(EngineDatabase.prototype, "transaction");
  spy.mockImplementation(async function (this: EngineDatabase, statements) {
    if (statements.some(({ values }) => values?.includes("آنجا"))) {
      spy.mockRestore();
      await saveNote(note("اینجا"), id);
    }
    return write.call(this, statements);
  });
  for (let run = 0; run < 2; run += 1) await syncNotesAndReminders(true);
  expect((await titles()).sort()).toEqual(["آنجا", "اینجا"]);
});

test("who changes only a note's alarm keeps the text that another phone has written meanwhile", async () => {
  const { id } = await saveNote(note("الف"));
  await syncNotesAndReminders();
  const [item] = (await otherPhone("noteApi/syncNotes")).serverCreates;
  passTime();
  await saveNote(note("الف", start + 10 * hour), id);
  for (const title of ["ب", "پ"]) {
    passTime();
    await otherPhone("noteApi/syncNotes", { editedNotes: [{ id: item.id, title, text: "متن" }] });
    passTime();
    // The first time, no answer comes to what is sent after the news.
    let answers = 0;
    meanwhile = async () => {
      answers += 1;
      if (title === "ب" && answers > 1) throw new ApiError("offline");
    };
    await syncNotesAndReminders();
    expect(await titles()).toEqual([title]);
    expect(ringing()).toEqual([[title, 10]]);
  }
  expect((await otherPhone("noteApi/syncNotes")).serverCreates).toMatchObject([
    { title: "پ", reminderDateObj: { jalali_time: "19:00:00" } },
  ]);
});

test("a note that was changed before the app was updated, and not sent yet, isn't doubled", async () => {
  const { id } = await saveNote(note("خرید"));
  for (const title of ["خرید شیر", "خرید نان"]) {
    await syncNotesAndReminders();
    passTime();
    await saveNote(note(title), id);
  }
  // As the earlier version left the row.
  await (await openApplicationDatabase()).execute("UPDATE notes SET knownTexts = NULL");
  await syncNotesAndReminders();
  expect(await titles()).toEqual(["خرید نان"]);
});

test("changes that go to and fro between phones, also without an answer, leave one note", async () => {
  const { id } = await saveNote(note("یک"));
  await syncNotesAndReminders();
  const [item] = (await otherPhone("noteApi/syncNotes")).serverCreates;
  const changeThere = (title: string) =>
    otherPhone("noteApi/syncNotes", { editedNotes: [{ id: item.id, title, text: "متن" }] });
  const steps = [
    () => saveNote({ ...note("دو"), description: "متن\n" }, id),
    // As a service does that drops the blanks around a text.
    () => changeThere("دو"),
    async () => {
      await saveNote(note("سه"), id);
      meanwhile = async () => {
        throw new ApiError("offline");
      };
    },
    () => saveNote(note("چهار"), id),
    () => changeThere("پنج"),
    () => saveNote(note("شش"), id),
  ];
  for (const step of steps) {
    passTime();
    await step();
    // The service has told this phone of news.
    await syncNotesAndReminders(true);
    meanwhile = undefined;
  }
  expect(await titles()).toEqual(["شش"]);
});

test("a reminder that was made anew in the place of a deleted one keeps its own details", async () => {
  const old = await saveReminder(reminder("جلسه", { description: "اتاق ۱" }));
  meanwhile = async () => {
    throw new ApiError("offline");
  };
  await syncNotesAndReminders();
  meanwhile = undefined;
  passTime();
  await deleteReminder(old.id);
  await saveReminder(reminder("جلسه", { description: "اتاق ۲" }));
  await syncNotesAndReminders();
  expect(await listReminders()).toMatchObject([{ description: "اتاق ۲" }]);
  const { serverCreates } = await otherPhone("reminderApi/syncReminders");
  expect(serverCreates).toMatchObject([{ descrption: "اتاق ۲" }]);
});

test("reminders of the same name and hour that two phones have made are two, unless they are alike in all", async () => {
  await saveReminder(reminder("دارو", { description: "قرص" }));
  const made = { title: "دارو", color: 3, date: "2026-08-06T09:00:00.000" };
  const createdReminder = ["قرص", "شربت"].map((description, place) => ({
    ...{ ...made, description, mobile_id: place, createdAt: `2026-08-05T08:0${place}:00.000` },
  }));
  await otherPhone("reminderApi/syncReminders", { createdReminder });
  await syncNotesAndReminders();
  expect((await listReminders()).map(({ description }) => description).sort()).toEqual(["شربت", "قرص"]);
  expect(ringing()).toHaveLength(2);
});

test("the same note written for several times rings at each of them, and once where the service has it twice", async () => {
  await saveNote(note("دارو", start + 3 * hour));
  failingPath = "syncNotes";
  await syncNotesAndReminders();
  failingPath = undefined;
  const createdNotes = [1, 1, 2].map((hours, place) => ({
    ...{ title: "دارو", text: "متن", mobile_id: place, createdAt: `2026-08-05T08:0${hours}:00.000` },
    reminderDate: `2026-08-05T1${hours - 1}:00:00.000`,
  }));
  await otherPhone("noteApi/syncNotes", { createdNotes });
  passTime(1);
  await syncNotesAndReminders();
  expect(ringing().sort()).toEqual([1, 2, 3].map((hours) => ["دارو", hours]));
  expect((await otherPhone("noteApi/syncNotes")).serverCreates).toHaveLength(4);
});

test("a note that arrived without an answer before a journey is there once after it, and rings once", async () => {
  vi.stubEnv("TZ", "Asia/Tehran");
  await saveNote(note("دارو", Date.now() + 10 * hour));
  meanwhile = async () => {
    throw new ApiError("offline");
  };
  await syncNotesAndReminders();
  meanwhile = undefined;
  vi.stubEnv("TZ", "Asia/Baghdad");
  passTime();
  await syncNotesAndReminders();
  expect(ringing()).toHaveLength(1);
  expect((await otherPhone("noteApi/syncNotes")).serverCreates).toHaveLength(1);
});

test("an alarm keeps its hour when its note, which another phone has changed too, is sent after a journey", async () => {
  vi.stubEnv("TZ", "Asia/Tehran");
  const evening = new Date(2026, 7, 6, 21).getTime();
  const { id } = await saveNote(note("الف", evening));
  await syncNotesAndReminders();
  const [item] = (await otherPhone("noteApi/syncNotes")).serverCreates;
  passTime();
  await otherPhone("noteApi/syncNotes", { editedNotes: [{ id: item.id, title: "آنجا", text: "متن" }] });
  await saveNote(note("اینجا", evening), id);
  passTime();
  vi.stubEnv("TZ", "Asia/Baghdad");
  for (let run = 0; run < 2; run += 1) await syncNotesAndReminders(true);
  const { serverCreates } = await otherPhone("noteApi/syncNotes");
  const alarms = serverCreates.map(
    ({ title, reminderDateObj }: { title: string; reminderDateObj?: { jalali_time: string } }) => [
      title,
      reminderDateObj?.jalali_time,
    ],
  );
  expect(Object.fromEntries(alarms)).toEqual({ اینجا: "21:00:00", آنجا: undefined });
  expect(serverCreates).toHaveLength(2);
});

test("what was written without a network outlives its deletion on another phone", async () => {
  const { id } = await saveNote(note("الف"));
  await syncNotesAndReminders();
  const [{ id: idInServer }] = (await otherPhone("noteApi/syncNotes")).serverCreates;
  passTime();
  await saveNote(note("الف نو"), id);
  passTime();
  await otherPhone("noteApi/syncNotes", { deletedNotes: { [idInServer]: { id: idInServer } } });
  passTime();
  await syncNotesAndReminders(true);
  expect(await titles()).toEqual(["الف نو"]);
  passTime();
  await syncNotesAndReminders();
  expect((await otherPhone("noteApi/syncNotes")).serverCreates).toMatchObject([{ title: "الف نو" }]);
});

test("an open note shows what another phone has written, unless the user is changing it himself", async () => {
  const saved = [await saveNote(note("الف")), await saveNote(note("ب"))];
  passTime();
  const [read, changed] = saved.map((one) => new NoteHolder(one));
  await syncNotesAndReminders();
  const { serverCreates } = await otherPhone("noteApi/syncNotes");
  const editedNotes = serverCreates.map(({ id }: { id: number }) => ({ id, title: "پ", text: "از آنجا" }));
  passTime();
  await otherPhone("noteApi/syncNotes", { editedNotes });
  changed!.change({ description: "از اینجا" });
  passTime();
  await syncNotesAndReminders(true);
  await expect.poll(() => read!.state.description).toBe("از آنجا");
  expect(changed!.state).toMatchObject({ title: "ب", description: "از اینجا" });
});

test("a phone whose clock was weeks ahead misses nothing that the others write", async () => {
  passTime(500 * hour);
  await syncNotesAndReminders(true);
  passTime(-499 * hour);
  const createdNotes = [{ mobile_id: 1, title: "خرید", text: "متن", createdAt: "2026-08-05T09:30:00.000" }];
  await otherPhone("noteApi/syncNotes", { createdNotes });
  passTime(500 * hour);
  await syncNotesAndReminders(true);
  expect(await titles()).toEqual(["خرید"]);
});

test("what was written without a network outlives a sync whose clock was ahead, also from an earlier version", async () => {
  const [one, other] = [await saveNote(note("الف")), await saveNote(note("ب"))];
  passTime(48 * hour);
  await syncNotesAndReminders();
  passTime(-47 * hour);
  await saveNote(note("الف نو"), one.id);
  await syncNotesAndReminders(true);
  expect(await titles()).toEqual(["ب", "الف نو"]);

  passTime();
  await saveNote(note("ب نو"), other.id);
  const database = await openApplicationDatabase();
  await database.execute("UPDATE notes SET localChanges = NULL");
  await syncNotesAndReminders();
  expect(await titles()).toEqual(["ب نو", "الف نو"]);
  const { serverCreates } = await otherPhone("noteApi/syncNotes");
  expect(serverCreates.map(({ title }: { title: string }) => title)).toEqual(["ب نو", "الف نو"]);
});

test("what another phone has changed or deleted stays so when the service could not be told of the last run", async () => {
  await saveNote(note("الف"));
  await saveNote(note("ب"));
  failingPath = "setDeviceIEMI";
  await syncNotesAndReminders();
  failingPath = undefined;
  const [deleted, edited] = (await otherPhone("noteApi/syncNotes")).serverCreates;
  passTime();
  await otherPhone("noteApi/syncNotes", {
    editedNotes: [{ id: edited.id, title: "الف نو", text: "متن" }],
    deletedNotes: { [deleted.id]: { id: deleted.id } },
  });
  passTime();
  await syncNotesAndReminders(true);
  expect(await titles()).toEqual(["الف نو"]);
});

test("a note that is saved twice at once rings once, and not at all when it is deleted meanwhile", async () => {
  const saved = await saveNote(note("خرید", start + hour));
  const move = (hours: number) => rescheduleNote({ ...saved, reminderTime: start + hours * hour });
  await Promise.all([move(2), move(3)]);
  expect(ringing()).toEqual([["خرید", 3]]);
  await Promise.all([move(4), cancelNotifications("note", saved.id)]);
  expect(ringing()).toEqual([]);
});

test("a reminder that is moved or deleted on another phone rings accordingly, and keeps its own settings", async () => {
  await saveReminder(reminder("دارو", { alerts: [0, 60], rule: newRepeatRule, repeats: true }));
  await syncNotesAndReminders();
  const [{ id }] = (await otherPhone("reminderApi/syncReminders")).serverCreates;
  expect(ringing()).toEqual([
    ["دارو", 24],
    ["دارو", 23],
  ]);

  passTime();
  const editedReminder = [{ id, title: "دارو", color: 77, date: "2026-08-07T09:00:00.000" }];
  await otherPhone("reminderApi/syncReminders", { editedReminder });
  passTime();
  await syncNotesAndReminders(true);
  expect(await listReminders()).toMatchObject([
    { color: 3, alerts: [0, 60], rule: { mode: "daily" }, reminderTime: start + 48 * hour },
  ]);
  expect(ringing()).toEqual([
    ["دارو", 48],
    ["دارو", 47],
  ]);

  passTime();
  await otherPhone("reminderApi/syncReminders", { deletedReminder: { [id]: { id } } });
  passTime();
  await syncNotesAndReminders(true);
  expect(await listReminders()).toEqual([]);
  expect(ringing()).toEqual([]);
});

test("a new phone has the reminders of the others ring, though it has nothing to send itself", async () => {
  const made = { mobile_id: 1, title: "دارو", color: 3, date: "2026-08-06T09:00:00.000" };
  await otherPhone("reminderApi/syncReminders", { createdReminder: [made] });
  await syncNotesAndReminders();
  expect(ringing()).toEqual([["دارو", 24]]);
});

test("a reminder that has rung doesn't ring again when it is synced further west", async () => {
  vi.stubEnv("TZ", "Asia/Tehran");
  await saveReminder(reminder("دارو", { reminderTime: new Date(2026, 7, 6, 8).getTime() }));
  await syncNotesAndReminders();
  vi.setSystemTime(new Date(2026, 7, 6, 8, 10));
  await serviceRegistry.get(SettingsStore).remove("SCHEDULED_NOTIFICATIONS");
  vi.stubEnv("TZ", "Asia/Baghdad");
  await syncNotesAndReminders(true);
  expect(ringing()).toEqual([]);
});

test("each user has his own notes on the same phone, and nobody sends those of another", async () => {
  const { id } = await saveNote(note("همگام", start + 8 * hour));
  await syncNotesAndReminders();
  passTime(1);
  await saveNote(note("نفرستاده", start + 10 * hour));
  passTime(1);
  await signOut();
  passTime(1);
  await saveNote(note("بی‌نام", start + 11 * hour));
  await saveNote(note("همگام", start + 9 * hour), id);

  await signInAs("09120000000");
  expect(await titles()).toEqual(["بی‌نام"]);
  expect(ringing()).toEqual([["بی‌نام", 11]]);
  await syncNotesAndReminders(true);
  const sent = async () =>
    (await otherPhone("noteApi/syncNotes")).serverCreates.map(({ title }: { title: string }) => title);
  expect(await sent()).toEqual(["بی‌نام"]);

  await signOut();
  await signInAs("09123456789");
  expect(await titles()).toEqual(["نفرستاده", "همگام"]);
  expect(ringing()).toEqual([
    ["نفرستاده", 10],
    ["همگام", 9],
  ]);
  await syncNotesAndReminders(true);
  expect(await sent()).toEqual(["نفرستاده", "همگام"]);
});

test("a deleted reminder is silent, and what has passed does not ring", async () => {
  const saved = await saveReminder(reminder("فردا", { alerts: [0, 10_080] }));
  await saveNote(note("دیروز", start - 24 * hour));
  expect(ringing()).toEqual([["فردا", 24]]);
  await deleteReminder(saved.id);
  expect(ringing()).toEqual([]);
});
