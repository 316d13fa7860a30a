import { expect, it } from "vitest";
import { startSignedInTestSession } from "../../../../service/start_test_session";
import { loadSavedUser } from "../../../core/session/saved_user";
import { text } from "../../../l10n/texts";
import { AccountRepository } from "../account_repository";
import { PasswordHolder } from "./password_holder";

it("sets a first password, and then changes it with the current one", async () => {
  const { requests } = await startSignedInTestSession();
  const first = new PasswordHolder(false);
  first.change({ newPassword: " a ", repeatedPassword: "a" });
  expect(await first.submit()).toBe(true);
  expect(loadSavedUser()?.hasPassword).toBe(true);

  const second = new PasswordHolder(true);
  second.change({ currentPassword: "a", newPassword: "b", repeatedPassword: "b" });
  expect(await second.submit()).toBe(true);
  expect(await Promise.all(requests.map((request) => request.json()))).toEqual([
    { newPassword: "a", username: "user1" },
    { password: "a", newPassword: "b", username: "user1" },
  ]);
});

it.each([undefined, "a"])(
  "changes a password that an earlier try has set without an answer in place of %s",
  async (current) => {
    const { behave } = await startSignedInTestSession();
    if (current) await new AccountRepository().setPassword(current);
    const holder = new PasswordHolder(current !== undefined);
    holder.change({ currentPassword: current, newPassword: "b", repeatedPassword: "b" });
    await behave({ unanswered: ["setPassword"] });
    expect(await holder.submit()).toBeUndefined();
    await behave({});
    holder.change({ newPassword: "c", repeatedPassword: "c" });
    expect(await holder.submit()).toBe(true);
  },
);

it("refuses a missing or a wrong repetition", async () => {
  const { requests } = await startSignedInTestSession();
  const holder = new PasswordHolder(true);
  holder.change({ newPassword: "a", repeatedPassword: "b" });
  expect(await holder.submit()).toBeUndefined();
  expect(holder.state.errors).toMatchObject({
    currentPassword: text("required_field", text("previous_password")),
    repeatedPassword: text("not_confirm_password"),
  });
  expect(requests).toEqual([]);
});
