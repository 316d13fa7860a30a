import { expect, it, vi } from "vitest";
import { startSignedInTestSession, startTestSession } from "../../../../service/start_test_session";
import { signOut } from "../../../core/session/sign_out";
import { signedInNotifier } from "../../../core/session/signed_in_notifier";
import { text } from "../../../l10n/texts";
import { HomeRepository } from "../home_repository";
import { HomePageHolder } from "./home_page_holder";

it("opens with the copy of the last start, which stays when there is no network", async () => {
  let isOffline = false;
  await startTestSession({}, () => (isOffline ? Promise.reject(new TypeError("offline")) : undefined));
  const first = new HomePageHolder();
  expect(first.state.status).toBe("loading");
  await first.refresh();

  isOffline = true;
  const second = new HomePageHolder();
  expect(second.state).toEqual(first.state);
  expect(second.pins.state).toEqual(first.pins.state);
  await second.refresh();
  expect(second.state).toEqual({ ...first.state, refreshFailure: text("connection_error") });
  isOffline = false;
  await second.refresh();
  expect(second.state).toEqual(first.state);
});

it("tells a first start that fails, and loads with the next try", async () => {
  let fails = true;
  await startTestSession({}, () => (fails ? new Response(null, { status: 500 }) : undefined));
  const holder = new HomePageHolder();
  await holder.refresh();
  expect(holder.state).toEqual({ status: "error", message: text("server_error"), statusCode: 500 });
  fails = false;
  await holder.refresh();
  expect(holder.state.status).toBe("success");
});

it("shows a first start whose pins can't be had without them, and doesn't wait for another try", async () => {
  const { requests } = await startTestSession({}, ({ url }) =>
    url.includes("Pin") ? Promise.reject(new TypeError("lost")) : undefined,
  );
  const holder = new HomePageHolder();
  await holder.refresh();
  expect(holder.state.status).toBe("success");
  expect(requests.filter(({ url }) => url.includes("Pin"))).toHaveLength(1);
});

it("shows the user's pins from the sign-in on, and not after the sign-out", async () => {
  let isOffline = false;
  await startSignedInTestSession({}, () =>
    isOffline ? Promise.reject(new TypeError("offline")) : undefined,
  );
  signedInNotifier.value = false;
  const holder = new HomePageHolder();
  const [first, second] = await new HomeRepository().fetchPins();
  await new HomeRepository().pin(second!.id);
  signedInNotifier.value = true;
  await vi.waitFor(() => expect(holder.pins.state.pins.at(-1)).toMatchObject({ id: second!.id }));

  isOffline = true;
  await signOut();
  expect(holder.pins.state.pins).toEqual([first]);
  expect(new HomeRepository().readStoredPins()).toEqual([first]);
});
