import { expect, it, vi } from "vitest";
import { startSignedInTestSession, startTestSession } from "../../../../service/start_test_session";
import { buildApiUrl } from "../../../core/api/api_url";
import { loadSavedUser } from "../../../core/session/saved_user";
import { signOut } from "../../../core/session/sign_out";
import { AccountRepository } from "../account_repository";
import { ProfileHolder } from "./profile_holder";

it("follows the user from signing in to signing out", async () => {
  const { client } = await startTestSession();
  const holder = new ProfileHolder();
  await holder.refresh();
  expect(holder.state).toEqual({ signedIn: false, points: 0 });
  await new AccountRepository().verifySignInCode({ kind: "email", value: "a@b.ir" }, "12345");
  await expect
    .poll(() => holder.state)
    .toMatchObject({ signedIn: true, user: { email: "a@b.ir" }, points: 120 });
  await new AccountRepository().editProfile({ name: "زهرا" });
  expect(holder.state.user?.name).toBe("زهرا");
  // As another phone does it.
  const url = buildApiUrl("user/userApi/editProfile/", { lang: true });
  await client.putMultipartForm(url, { name: "فاطمه" }, {});
  await holder.refresh();
  await expect.poll(() => loadSavedUser()).toMatchObject({ name: "فاطمه", email: "a@b.ir" });
  expect(holder.state.user?.name).toBe("فاطمه");
  await signOut();
  expect(holder.state).toEqual({ signedIn: false, points: 0 });
});

it("keeps the last known points when the service does not give them", async () => {
  let fails = false;
  await startSignedInTestSession({}, ({ url }) =>
    fails && url.includes("getSumRate") ? new Response("", { status: 500 }) : undefined,
  );
  const holder = new ProfileHolder();
  await holder.refresh();
  fails = true;
  await holder.refresh();
  expect(holder.state.points).toBe(120);
});

it("knows the user also while his session can't be renewed", async () => {
  let isOffline = false;
  await startSignedInTestSession({}, () => (isOffline ? Response.error() : undefined));
  const holder = new ProfileHolder();
  await holder.refresh();
  isOffline = true;
  vi.useFakeTimers({ now: Date.now() + 40 * 24 * 3_600_000, toFake: ["Date"] });
  await holder.refresh();
  vi.useRealTimers();
  expect(holder.state).toMatchObject({ signedIn: true, points: 120 });
});
