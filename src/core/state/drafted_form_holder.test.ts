import { beforeEach, expect, test, vi } from "vitest";
import { openTestDatabases } from "../../../service/open_test_databases";
import { startSignedInTestSession, startTestSession } from "../../../service/start_test_session";
import type { SettingsValue } from "../../platform/settings_storage/settings_storage";
import { serviceRegistry } from "../registry/service_registry";
import { readFormDraft, storeFormDraft } from "../session/form_drafts";
import { loadSavedUser, saveUser } from "../session/saved_user";
import { signOut } from "../session/sign_out";
import { SettingsStore } from "../settings/settings_store";
import { DraftedFormHolder } from "./drafted_form_holder";

class LetterHolder extends DraftedFormHolder<{ text: string; file?: File }, boolean> {
  succeeds = true;

  constructor() {
    super("letter", { text: "", file: undefined });
  }

  protected override findErrors = () => ({});

  protected override async send(): Promise<boolean> {
    if (!this.succeeds) throw new Error("No network");
    return true;
  }
}

function write(text: string): LetterHolder {
  const letter = new LetterHolder();
  letter.change({ text, file: new File([""], "a.pdf") });
  letter.close();
  return letter;
}
const readText = () => new LetterHolder().state.form.text;

let settings: Map<string, SettingsValue>;
beforeEach(async () => {
  ({ settings } = await startSignedInTestSession());
});

/** With what has been stored until now. */
async function restart(): Promise<void> {
  await new Promise((resolve) => setTimeout(resolve));
  ({ settings } = await startTestSession(Object.fromEntries(settings)));
}

test("what was written stands there again until it has been sent", async () => {
  write("سلام");
  const letter = new LetterHolder();
  expect(letter.state.form).toMatchObject({ text: "سلام", file: { name: "a.pdf" } });
  letter.succeeds = false;
  await letter.submit();
  expect(readText()).toBe("سلام");
  letter.succeeds = true;
  const sending = letter.submit();
  letter.change({ text: "سلام!" });
  await sending;
  expect(readText()).toBe("سلام!");
  await letter.submit();
  expect(readText()).toBe("");

  write("دوباره");
  await storeFormDraft("letter", { ...readFormDraft("letter"), ofEarlierVersion: true });
  new LetterHolder().reset();
  expect(readFormDraft("letter")).toEqual({});
});

test("an attached file is there again after the next start, beside what is written at once", async () => {
  write("سلام");
  await restart();
  const letter = new LetterHolder();
  letter.change({ text: "سلام!" });
  await expect.poll(() => letter.state.form).toMatchObject({ text: "سلام!", file: { name: "a.pdf" } });
  await letter.submit();
  await restart();
  expect(new LetterHolder().state.form).toEqual({ text: "", file: undefined });
});

test("whoever comes back while it is being sent sees what becomes of it, and can write the next one", async () => {
  const letter = new LetterHolder();
  letter.change({ text: "سلام" });
  void letter.submit();
  letter.close();
  const [idle, busy] = [new LetterHolder(), new LetterHolder()];
  expect(idle.state).toMatchObject({ form: { text: "سلام" }, submission: { status: "loading" } });
  expect(await idle.submit()).toBeUndefined();
  busy.change({ text: "بعدی" });
  await vi.waitFor(() => expect(idle.state.submission.status).toBe("success"));
  expect([idle, busy].map(({ state }) => state.form.text)).toEqual(["", "بعدی"]);
  expect(readText()).toBe("بعدی");
});

test("two windows share what is written, and what one has sent the other lets go of", async () => {
  const { storage } = await startTestSession();
  const letter = new LetterHolder();
  letter.change({ text: "سلام" });
  await expect.poll(() => storage.values.get("FORM_DRAFTS")).toContain("سلام");
  await storage.writeElsewhere("FORM_DRAFTS", JSON.stringify({ " letter": { text: "سلام دنیا" } }));
  await expect.poll(() => letter.state.form.text).toBe("سلام دنیا");
  await storage.writeElsewhere("FORM_DRAFTS", "{}");
  await expect.poll(() => letter.isTouched).toBe(false);
});

test("a phone without room keeps it as long as the app is open", () => {
  const settings = serviceRegistry.get(SettingsStore);
  const writeToMemory = settings.write.bind(settings);
  vi.spyOn(settings, "write").mockImplementation((...entry) => {
    void writeToMemory(...entry);
    return Promise.reject(new Error("The quota has been exceeded"));
  });
  write("سلام");
  expect(readText()).toBe("سلام");
});

test("each user finds his own, also after signing out", async () => {
  const user = loadSavedUser()!;
  write("از اولی");
  await saveUser({ ...user, id: 77 });
  expect(readText()).toBe("");
  write("از دومی");
  await saveUser(user);
  expect(readText()).toBe("از اولی");
  await openTestDatabases();
  await signOut();
  expect(readText()).toBe("");
  await saveUser(user);
  expect(readText()).toBe("از اولی");
});
