import { expect, test } from "vitest";
import { openScreens } from "./open_screens";

test("no screen stays in memory once it has closed", async () => {
  const { page, names } = await openScreens();
  // The last ones first: by the time of the others, the phone has what they show.
  for (const name of names.toReversed()) {
    await page.evaluate((name) => window.screenTester.visit(name), name);
  }
  const devTools = await page.context().newCDPSession(page);
  await devTools.send("HeapProfiler.collectGarbage");
  expect(await page.evaluate(() => window.screenTester.findKept())).toEqual([]);
}, 600_000);
