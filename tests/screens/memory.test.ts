import { expect, test } from "vitest";
import { openScreens } from "./open_screens";

test("no screen stays in memory once it has closed", async () => {
  const { page, names } = await openScreens();
  const visit = (name: string) => page.evaluate((name) => window.screenTester.visit(name), name);
  // The last ones first: by the time of the others, the phone has what they show.
  for (const name of names.toReversed()) await visit(name);
  const devTools = await page.context().newCDPSession(page);
  const findKept = async () => {
    // What was drawn last is held until something else is.
    await visit("AboutUsScreen");
    await visit("MainPage");
    await devTools.send("HeapProfiler.collectGarbage");
    return page.evaluate(() => window.screenTester.findKept());
  };
  await expect.poll(findKept, { timeout: 60_000 }).toEqual([]);
}, 600_000);
