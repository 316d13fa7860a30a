import { expect, it } from "vitest";
import { startSignedInTestSession } from "../../../../service/start_test_session";
import { text } from "../../../l10n/texts";
import { AccountRepository } from "../account_repository";
import { changeContactEntry, confirmContactEntry, contactOfEntry } from "../records/contact_entry";
import { IdentityFormHolder } from "./identity_form_holder";

async function openForm() {
  await startSignedInTestSession();
  const repository = new AccountRepository();
  return { repository, holder: new IdentityFormHolder(await repository.readMyProfile()) };
}

const complete = { nationalCode: "0012345678", landlinePhone: "02112345678", address: " تهران " };

it("sends the identity data with the photo and keeps the rest of the user", async () => {
  const { holder, repository } = await openForm();
  const officialPhoto = new File(["photo"], "me.jpg", { type: "image/jpeg" });
  holder.change({ ...complete, city: { id: 7, name: "قم" }, officialPhoto });
  expect(await holder.submit()).toMatchObject({ city: { id: 7, name: "قم" }, gender: 0 });
  expect(await repository.readMyProfile()).toMatchObject({
    address: "تهران",
    nationalCode: "0012345678",
    officialPhotoUrl: expect.stringContaining("/files/"),
  });
});

it("asks for everything that is missing", async () => {
  const { holder } = await openForm();
  holder.change({ name: " ", landlinePhone: "" });
  expect(await holder.submit()).toBeUndefined();
  expect(holder.state.errors).toMatchObject({
    name: text("name_require_error"),
    nationalCode: text("national_code_require_error"),
    landlinePhone: text("landline_phone_require_error"),
    address: text("address_require_error"),
  });
});

it("takes a new mobile number once it is confirmed", async () => {
  const { holder, repository } = await openForm();
  const mobile = changeContactEntry(holder.state.form.mobile, "9351112233");
  holder.change({ ...complete, mobile });
  expect(await holder.submit()).toBeUndefined();
  expect(holder.state.errors.mobile).toBe(text("phone_number_need_to_check"));
  await repository.confirmChange(contactOfEntry(mobile), "12345");
  holder.change({ mobile: confirmContactEntry(mobile) });
  expect(await holder.submit()).toMatchObject({ phoneNumber: "09351112233" });
});
