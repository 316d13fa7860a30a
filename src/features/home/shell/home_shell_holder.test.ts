import { beforeEach, expect, it, vi } from "vitest";
import { signedInNotifier } from "../../../core/session/signed_in_notifier";
import { HomeShellHolder } from "./home_shell_holder";

beforeEach(() => {
  vi.useFakeTimers();
  signedInNotifier.value = true;
  return () => vi.useRealTimers();
});

it("leads back to the first tab before it warns", () => {
  const holder = new HomeShellHolder();
  holder.selectTab("profile");
  expect([holder.pressBack(), holder.state.tab, holder.pressBack()]).toEqual(["opensHome", "home", "warns"]);
});

it.each([
  [150, "warns"],
  [200, "leaves"],
  [1200, "leaves"],
  [1300, "warns"],
])("after a second press %d ms later, it %s", (pause, outcome) => {
  const holder = new HomeShellHolder();
  holder.pressBack();
  vi.advanceTimersByTime(pause);
  expect(holder.pressBack()).toBe(outcome);
});

it("slides to the tab beside it and jumps to others", () => {
  const holder = new HomeShellHolder();
  holder.selectTab("content");
  expect(holder.state.slides).toBe(true);
  holder.selectTab("profile");
  expect(holder.state).toEqual({ tab: "profile", slides: false, opened: ["home", "content", "profile"] });
});

it("keeps its tab over sign-in and sign-out, but for the favourites", () => {
  const [onProfile, onFavorites] = [new HomeShellHolder(), new HomeShellHolder()];
  onProfile.selectTab("profile");
  onFavorites.selectTab("favorites");
  signedInNotifier.value = false;
  expect([onProfile.state.tab, onFavorites.state.tab]).toEqual(["profile", "home"]);
  expect(onFavorites.state.opened).toEqual(["home"]);
});
