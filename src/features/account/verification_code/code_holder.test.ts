import { beforeEach, expect, it } from "vitest";
import { startTestSession } from "../../../../service/start_test_session";
import { loadSavedUser } from "../../../core/session/saved_user";
import { signedInNotifier } from "../../../core/session/signed_in_notifier";
import { text } from "../../../l10n/texts";
import { AccountRepository } from "../account_repository";
import type { Contact } from "../records/contact";
import { CodeHolder } from "./code_holder";

beforeEach(() => {
  signedInNotifier.value = false;
});

async function openHolder(...values: Parameters<typeof startTestSession>) {
  const { requests } = await startTestSession(...values);
  const repository = new AccountRepository();
  const contact: Contact = { kind: "phone", value: "09123456789" };
  const holder = new CodeHolder({
    verifyCode: (code, signal) => repository.verifySignInCode(contact, code, signal),
    resendCode: () => repository.requestSignInCode(contact),
  });
  return { holder, requests };
}

it("signs in with the last digit of the right code", async () => {
  const { holder } = await openHolder();
  expect(await holder.changeCode("۱ ۲ ۳ ۴")).toBe(false);
  expect(await holder.changeCode("۱ ۲ ۳ ۴ ۵")).toBe(true);
  expect([signedInNotifier.value, loadSavedUser()?.phoneNumber]).toEqual([true, "09123456789"]);
});

it("lets the message follow the typing once there is one", async () => {
  const { holder } = await openHolder();
  await holder.changeCode("123");
  expect(holder.state.error).toBeUndefined();
  await holder.submitCode();
  expect(holder.state.error).toBe(text("error_invalid_code"));
  await holder.changeCode("");
  expect(holder.state.error).toBe(text("error_empty_code"));
});

it.each([
  ["empties the field when the service refuses the code", "54321", undefined, ""],
  ["keeps the code when it did not reach the service", "12345", 503, "12345"],
])("%s", async (_, code, status, left) => {
  const { holder } = await openHolder({}, () => (status ? new Response("", { status }) : undefined));
  expect(await holder.changeCode(code)).toBe(false);
  expect(holder.state).toMatchObject({
    code: left,
    verification: { status: "error", message: expect.any(String) },
  });
  expect(signedInNotifier.value).toBe(false);
});

it("lets the user ask for another code only after a pause", async () => {
  const { holder, requests } = await openHolder();
  holder.allowResend();
  expect(holder.state.mayResend).toBe(true);
  expect(await holder.resendCode()).toBe(true);
  expect([holder.state.mayResend, requests.length]).toEqual([false, 1]);
});

it("signs nobody in who has left before the answer", async () => {
  const { holder } = await openHolder();
  const isRight = holder.changeCode("12345");
  holder.close();
  expect([await isRight, signedInNotifier.value]).toEqual([false, false]);
});
