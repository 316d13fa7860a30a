import { expect, it, vi } from "vitest";
import { startTestSession } from "../../../service/start_test_session";
import { ApiError } from "../api/api_error";
import { storeFormDraft } from "./form_drafts";
import { sendOnce } from "./send_once";

const lookup = { find: async () => "found" };
const succeed = async () => "sent";
const fail = async () => {
  throw new ApiError("timeout");
};

it("looks for what the app was sending when it ended", async () => {
  const { settings } = await startTestSession();
  void sendOnce("letter", { text: "a", file: new File(["1"], "1.pdf") }, () => new Promise(() => {}), lookup);
  await expect.poll(() => settings.size).toBe(1);
  await startTestSession(Object.fromEntries(settings));
  const again = { text: "a", file: new File(["1"], "1.pdf") };
  expect(await sendOnce("letter", again, succeed, lookup)).toBe("found");
  expect(await sendOnce("letter", again, succeed, lookup)).toBe("sent");
});

it.each([
  ["another text", async () => {}, "b"],
  ["the same after it was thrown away", () => storeFormDraft("letter"), "a"],
])("sends %s at once", async (_, change, text) => {
  await startTestSession();
  await expect(sendOnce("letter", { text: "a" }, fail, lookup)).rejects.toThrow();
  await change();
  expect(await sendOnce("letter", { text }, succeed, lookup)).toBe("sent");
});

it("sends at once what could not go out without a connection, though it looks like an earlier one", async () => {
  await startTestSession();
  vi.stubGlobal("navigator", { onLine: false });
  await expect(sendOnce("letter", { text: "a" }, fail, lookup)).rejects.toThrow();
  vi.unstubAllGlobals();
  expect(await sendOnce("letter", { text: "a" }, succeed, lookup)).toBe("sent");
});
