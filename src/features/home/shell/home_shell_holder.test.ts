import { beforeEach, expect, it } from "vitest";
import { signedInNotifier } from "../../../core/session/signed_in_notifier";
import { HomeShellHolder } from "./home_shell_holder";

beforeEach(() => {
  signedInNotifier.value = true;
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
