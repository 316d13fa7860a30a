import { expect, test } from "vitest";
import { openScreens } from "./open_screens";
import type { Trouble } from "./screens_page";

const troubles: readonly Trouble[] = [
  "a fault of the service",
  "a page of a hotspot",
  "no data",
  "no answer",
];

type Phone = Awaited<ReturnType<typeof openScreens>>;

/** How the screens leave the user alone with a trouble. */
async function findFaults({ page, names }: Phone, trouble: Trouble): Promise<string[]> {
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
  const phones: Phone[] = [];
  while (phones.length < troubles.length) phones.push(await openScreens());
  const faults = await Promise.all(phones.map((phone, place) => findFaults(phone, troubles[place]!)));
  expect(faults.flat()).toEqual([]);
}, 600_000);
