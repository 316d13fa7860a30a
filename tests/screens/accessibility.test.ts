import { expect, test } from "vitest";
import { openScreens } from "./open_screens";

/** As many phones share the screens, so that it takes less time. */
const phones = 3;

/** What is wrong on the screens of one phone. */
async function findFaults(phone: number): Promise<string[]> {
  const { page, names } = await openScreens();
  const faults: string[] = [];
  for (const name of names.filter((_, place) => place % phones === phone)) {
    const found = await page.evaluate((name) => window.screenTester.check(name), name);
    faults.push(...found.map((fault) => `${name}: ${fault}`));
  }
  return faults;
}

test("weak eyes and screen readers find their way on every screen, in the light and in the dark look", async () => {
  const faults = await Promise.all(Array.from({ length: phones }, (_, phone) => findFaults(phone)));
  expect(faults.flat()).toEqual([]);
}, 600_000);
