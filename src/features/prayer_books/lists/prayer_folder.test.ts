import { expect, test, vi } from "vitest";
import { PrayerFolder } from "./prayer_folder";

test("a folder opens once its texts have come, and asks for them again only after a failure", async () => {
  const readTexts = vi
    .fn<(part: number) => Promise<[{ id: number; title: string }]>>()
    .mockRejectedValueOnce(new Error("offline"))
    .mockResolvedValue([{ id: 36, title: "سوره یس" }]);
  const folder = new PrayerFolder({ id: 22, title: "جزء ۲۲", count: 1 }, readTexts);
  await folder.toggle();
  expect([folder.state.isOpen, folder.state.texts.status]).toEqual([false, "error"]);
  await Promise.all([folder.toggle(), folder.toggle()]);
  expect(folder.state.isOpen).toBe(true);
  for (const isOpen of [false, true]) {
    await folder.toggle();
    expect(folder.state.isOpen).toBe(isOpen);
  }
  expect(readTexts.mock.calls).toEqual([[22], [22]]);
});
