import { expect, it } from "vitest";
import { startTestSession } from "../../../service/start_test_session";
import { openMessageDraft } from "./message_draft";

it.each([
  ["سلام", "سلام", ""],
  ["سلام", "سلام\nخوبید؟", "خوبید؟"],
  ["سلام", "خداحافظ", "خداحافظ"],
])("takes away only what was sent: of %j, changed to %j meanwhile, %j stays", async (sent, written, rest) => {
  await startTestSession();
  const draft = openMessageDraft<string>("place");
  draft.write(sent);
  const sending = draft.send(async ({ text }) => text);
  draft.write(written);
  expect(draft.state.sending).toBe("running");
  await sending;
  expect(draft.state).toEqual({ text: rest, file: undefined, sending: "idle", sent: [sent] });
  expect(openMessageDraft("place").state.text).toBe(rest);
});

it("lets go of what another window has sent", async () => {
  const { storage, settings } = await startTestSession();
  const draft = openMessageDraft("place");
  draft.write("سلام");
  await expect.poll(() => settings.get("FORM_DRAFTS")).toContain("سلام");
  await storage.writeElsewhere("FORM_DRAFTS", "{}");
  await expect.poll(() => draft.state.text).toBe("");
});

it("keeps what another window has written while this one was sending", async () => {
  const { storage, settings } = await startTestSession();
  const draft = openMessageDraft<string>("place");
  draft.write("سلام");
  await expect.poll(() => settings.get("FORM_DRAFTS")).toContain("سلام");
  await draft.send(async ({ text }) => {
    await storage.writeElsewhere("FORM_DRAFTS", `${settings.get("FORM_DRAFTS")}`.replace(text, "خداحافظ"));
    return text;
  });
  expect(draft.state.text).toBe("خداحافظ");
});

it("keeps what is cancelled on its way, without a complaint", async () => {
  const { client } = await startTestSession({}, () => new Promise<Response>(() => {}));
  const draft = openMessageDraft<string>("place");
  const file = new File(["1"], "1.pdf");
  draft.hold(file);
  const sending = draft.send(async (_, signal) => {
    await client.postMultipartForm("http://localhost/", {}, { file }, { signal });
    return "sent";
  });
  draft.cancel();
  await sending;
  expect(draft.state).toMatchObject({ file, sending: "idle", sent: [] });
});
