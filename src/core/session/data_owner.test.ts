import { beforeEach, expect, test, vi } from "vitest";
import { openTestDatabases } from "../../../service/open_test_databases";
import { signInAs, startSignedInTestSession } from "../../../service/start_test_session";
import { openApplicationDatabase } from "../database/open_databases";
import { serviceRegistry } from "../registry/service_registry";
import { SettingsStore } from "../settings/settings_store";
import { forgetEndedSession } from "./clear_local_session";
import { readFormDraft, storeFormDraft } from "./form_drafts";
import { signOut } from "./sign_out";

const [first, second] = ["09123456789", "09120000000"];
const lastSeen = "last_seen_quran_title";
const settings = () => serviceRegistry.get(SettingsStore);

async function search(word: string): Promise<void> {
  await (await openApplicationDatabase()).execute("INSERT INTO history (keyword) VALUES (?)", [word]);
}

async function searches(): Promise<string[]> {
  const rows = await (await openApplicationDatabase()).query<{ keyword: string }>(
    "SELECT keyword FROM history",
  );
  return rows.map(({ keyword }) => keyword);
}

beforeEach(async () => {
  await startSignedInTestSession();
  await openTestDatabases();
  await search("اولی");
  await settings().write(lastSeen, "بقره");
  await signOut();
});

test("the data stay when their owner signs out, and the next user gets only what came since", async () => {
  expect([await searches(), settings().readText(lastSeen)]).toEqual([["اولی"], "بقره"]);
  await search("مهمان");
  await signInAs(second!);
  expect([await searches(), settings().readText(lastSeen)]).toEqual([["مهمان"], undefined]);
  await signOut();
  await signInAs(first!);
  expect([await searches(), settings().readText(lastSeen)]).toEqual([["اولی"], "بقره"]);
});

test("what was begun before signing in goes along; where a session ended by itself, it is still its owner's", async () => {
  await storeFormDraft("note", { title: "مهمان" });
  await storeFormDraft("ticket", { title: "مهمان" });
  await signInAs(second!);
  expect([readFormDraft("note"), readFormDraft("ticket")]).toEqual([{ title: "مهمان" }, {}]);
  await storeFormDraft("note");
  await forgetEndedSession();
  await storeFormDraft("note", { title: "دومی" });
  await signInAs(first!);
  expect(readFormDraft("note")).toEqual({});
  await signInAs(second!);
  expect(readFormDraft("note")).toEqual({ title: "دومی" });
});

test("what was begun before signing in waits for a user who had left something there, and goes to nobody else", async () => {
  await signInAs(first!);
  await storeFormDraft("note", { title: "اولی" });
  await signOut();
  await storeFormDraft("note", { title: "مهمان" });
  await signInAs(first!);
  expect(readFormDraft("note")).toEqual({ title: "اولی" });
  await signOut();
  await signInAs(second!);
  expect(readFormDraft("note")).toEqual({});
  await signInAs(first!);
  await storeFormDraft("note");
  await signOut();
  await signInAs(first!);
  expect(readFormDraft("note")).toEqual({ title: "مهمان" });
});

test("rows that come back have in a newer column what it begins with", async () => {
  const database = await openApplicationDatabase();
  await signInAs(first!);
  await database.execute("INSERT INTO audio (link) VALUES ('a')");
  await signOut();
  await signInAs(second!);
  await database.execute(
    "UPDATE rows_of_others SET content = json_remove(content, '$.speed', '$.position') WHERE tableName = 'audio'",
  );
  await signOut();
  await signInAs(first!);
  expect(await database.query("SELECT link, speed, position FROM audio")).toEqual([
    { link: "a", speed: 1, position: null },
  ]);
});

test("another user can sign in when the list of scheduled notifications is damaged", async () => {
  await settings().write("SCHEDULED_NOTIFICATIONS", "[{");
  await signInAs(second!);
  expect(await searches()).toEqual([]);
});

test.each([
  ["the same user", second!, [[], undefined]],
  ["the first one", first!, [["اولی"], "بقره"]],
])("a change that was cut short ends well when %s signs in next", async (_, next, found) => {
  const write = settings().write.bind(settings());
  const broken = vi.spyOn(settings(), "write").mockImplementation(async (key, value) => {
    if (key === "DATA_OWNER") throw new Error("The app was closed");
    await write(key, value);
  });
  await expect(signInAs(second!)).rejects.toThrow("closed");
  broken.mockRestore();
  await signInAs(next);
  expect([await searches(), settings().readText(lastSeen)]).toEqual(found);
});
