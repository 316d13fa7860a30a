import { expect, test } from "vitest";
import { openScreens } from "./open_screens";
import type { Trouble } from "./screens_page";

const troubles: readonly Trouble[] = [
  "a fault of the service",
  "a page of a hotspot",
  "no data",
  "no answer",
];

/** How screens leave the user alone with a trouble. */
async function findFaults(trouble: Trouble): Promise<string[]> {
  const { page, names } = await openScreens();
  const faults: string[] = [];
  for (const name of names) {
    const found = await page.evaluate(
      ([name, trouble]) => window.screenTester.checkInTrouble(name, trouble),
      [name, trouble] as const,
    );
    faults.push(...found.map((fault) => `${name}, with ${trouble}: ${fault}`));
  }
  return faults;
}

test("every screen has a message or a way on, whatever the service answers", async () => {
  const faults = await Promise.all(troubles.map(findFaults));
  expect(faults.flat()).toEqual([]);
}, 600_000);
