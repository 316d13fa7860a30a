import { expect, it } from "vitest";
import { startTestSession } from "../../../../service/start_test_session";
import { text } from "../../../l10n/texts";
import { LoginHolder } from "./login_holder";

async function submit(identifier: string, privacyAccepted = true) {
  const { requests } = await startTestSession();
  const holder = new LoginHolder();
  holder.change({ identifier, privacyAccepted });
  const contact = await holder.submit();
  return { contact, errors: holder.state.errors, requests };
}

it.each([
  ["۰۹۱۲۳۴۵۶۷۸۹", { phoneNumber: "09123456789", appSignature: "" }],
  ["00989023456789", { phoneNumber: "00989023456789", appSignature: "" }],
  ["\u200e+98 912 345 6789", { phoneNumber: "00989123456789", appSignature: "" }],
  ["Ali.r@example.ir ", { email: "Ali.r@example.ir" }],
  ["۱۱۰ali@example.ir", { email: "110ali@example.ir" }],
])("asks for a code for %s", async (identifier, body) => {
  const { contact, requests } = await submit(identifier);
  expect(await requests[0]?.json()).toEqual(body);
  expect(Object.values(body)).toContain(contact?.value);
});

it.each([
  ["  ", text("enter_phone_email")],
  ["09423456789", text("invalid_phone_number")],
  ["0912345678", text("invalid_phone_number")],
  ["+98 0912 345 6789", text("invalid_phone_number")],
  ["9123456789", text("invalid_phone_number")],
  ["+964 790 1234567", text("foreign_phone_number")],
  ["964 790 1234567", text("foreign_phone_number")],
  ["0176 12345678", text("foreign_phone_number")],
  ["ali@example", text("invalid_email")],
])("refuses %o", async (identifier, error) => {
  const { contact, errors, requests } = await submit(identifier);
  expect([contact, errors.identifier, requests.length]).toEqual([undefined, error, 0]);
});

it("sends nothing before the privacy policy is accepted", async () => {
  const { errors, requests } = await submit("09123456789", false);
  expect([errors.privacyAccepted, requests.length]).toEqual([text("please_accept_privacy_policy"), 0]);
});
