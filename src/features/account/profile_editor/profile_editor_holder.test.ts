import { expect, it } from "vitest";
import { startSignedInTestSession } from "../../../../service/start_test_session";
import { buildApiUrl } from "../../../core/api/api_url";
import type { AppUser } from "../../../core/session/app_user";
import { loadSavedUser } from "../../../core/session/saved_user";
import { initCalendarDate } from "../../../dates/calendar_date";
import { text } from "../../../l10n/texts";
import { changeContactEntry } from "../records/contact_entry";
import { ProfileEditorHolder } from "./profile_editor_holder";

async function openEditor(changes: Partial<AppUser> = {}) {
  const session = await startSignedInTestSession();
  const holder = new ProfileEditorHolder({ ...loadSavedUser()!, ...changes });
  return { ...session, holder };
}

it("sends the whole profile with what the user has changed, and stores the service's answer", async () => {
  const { holder, client, requests } = await openEditor();
  // As another phone does it.
  const url = buildApiUrl("user/userApi/editProfile/", { lang: true });
  const edited = {
    name: "مریم",
    gender: 0,
    birthday: "1369-02-30",
    address: "تهران",
    city_id: 4,
    city_name: "قم",
  };
  await client.putMultipartForm(url, edited, {});
  const avatar = new File(["picture"], "me.png", { type: "image/png" });
  holder.change({ name: " زهرا ", landlinePhone: "02112345678", avatar });
  const user = await holder.submit();
  expect(Object.fromEntries(await requests.at(-1)!.formData())).toEqual({
    username: "user1",
    name: "زهرا",
    gender: "0",
    birthday: "1369-02-30",
    address: "تهران",
    city_id: "4",
    city_name: "قم",
    landlinePhone: "02112345678",
    avatarUrl: expect.any(File),
  });
  expect(user).toMatchObject({ name: "زهرا", avatarUrl: expect.stringContaining("/files/") });
  expect(loadSavedUser()).toEqual(user);
});

it("takes out what has been emptied", async () => {
  const { holder } = await openEditor();
  holder.change({ landlinePhone: "02112345678" });
  await holder.submit();
  const again = new ProfileEditorHolder(loadSavedUser()!);
  again.change({ landlinePhone: "" });
  await again.submit();
  expect(loadSavedUser()).toMatchObject({ name: "مریم حسینی", landlinePhone: "" });
});

it("still has to save what was changed back while it was being sent", async () => {
  const { holder } = await openEditor();
  const { name } = holder.state.form;
  holder.change({ name: "زهرا" });
  const saving = holder.submit();
  holder.change({ name });
  await saving;
  expect(new ProfileEditorHolder(loadSavedUser()!).state.form.name).toBe(name);
  expect(holder.isTouched).toBe(true);
  expect(await holder.submit()).toMatchObject({ name });
  expect(holder.isTouched).toBe(false);
});

it("keeps what is written when the page ends, and not when its user leaves it", async () => {
  const { holder } = await openEditor();
  const open = () => new ProfileEditorHolder(loadSavedUser()!);
  const { name } = holder.state.form;
  holder.change({ name: "زهرا" });
  expect(open().state.form.name).toBe("زهرا");
  holder.close();
  expect(open().state.form.name).toBe(name);
});

it("finds all that is wrong at once, and sends nothing", async () => {
  const { holder, requests } = await openEditor({ birthday: initCalendarDate("Shamsi", 1400, 1, 1) });
  holder.change({
    nationalCode: "123",
    landlinePhone: "0211234567",
    email: changeContactEntry(holder.state.form.email, "a@b"),
  });
  expect(await holder.submit()).toBeUndefined();
  expect(holder.state.errors).toMatchObject({
    birthday: text("invalid_birthday"),
    nationalCode: text("invalid_national_code"),
    landlinePhone: text("invalid_landline_phone"),
    email: text("invalid_email"),
  });
  expect(requests).toEqual([]);
});

it("asks for the birthday where none is known", async () => {
  const { holder } = await openEditor({ birthday: undefined });
  holder.change({ name: "زهرا" });
  expect(await holder.submit()).toBeUndefined();
  expect(holder.state.errors.birthday).toBe(text("birthday_require_error"));
});

it("takes no day that the chosen month does not have", async () => {
  const { holder } = await openEditor({ birthday: initCalendarDate("Shamsi", 1369, 6, 31) });
  const { birthday } = holder.state.form;
  holder.change({ birthday: { ...birthday, month: 7 } });
  expect(await holder.submit()).toBeUndefined();
  expect(holder.state.errors.birthday).toBe(text("invalid_birthday"));
  holder.change({ birthday: { ...birthday, month: 7, day: 30 } });
  expect(await holder.submit()).toMatchObject({ birthday: { year: 1369, month: 7, day: 30 } });
});

it("does not let a new number pass that was never confirmed", async () => {
  const { holder } = await openEditor();
  const { mobile } = holder.state.form;
  expect(mobile.text).toBe("9123456789");
  holder.change({ mobile: changeContactEntry(mobile, "۰۹۳۵۱۱۱۲۲۳۳") });
  expect(holder.state.form.mobile.text).toBe("9351112233");
  // One digit too many, in the middle.
  expect(changeContactEntry(holder.state.form.mobile, "93501112233").text).toBe("9351112233");
  await holder.submit();
  expect(holder.state.errors.mobile).toBe(text("phone_number_need_to_check"));
});
