import { expect, it, vi } from "vitest";
import { homePageLoaded } from "./home_page_loaded";

it("keeps nobody waiting anew for a picture that doesn't come", async () => {
  vi.useFakeTimers();
  const settled = vi.fn();
  void homePageLoaded().then(settled);
  await vi.advanceTimersByTimeAsync(2900);
  void homePageLoaded().then(settled);
  await vi.advanceTimersByTimeAsync(200);
  expect(settled).toHaveBeenCalledTimes(2);
  vi.useRealTimers();
});
