import { expect, test } from "vitest";
import { signIn, startApp } from "../start_app";
import type { screenTester } from "./screens_page";

declare global {
  interface Window {
    screenTester: typeof screenTester;
  }
}

/** As many phones share the screens, so that it takes less time. */
const phones = 3;

/** What is wrong on the screens of one phone. */
async function findFaults(phone: number): Promise<string[]> {
  const page = await startApp({ serviceWorkers: "block" });
  await signIn(page);
  await page.goto("/tests/accessibility/screens.html");
  await page.getByRole("button", { name: "منو" }).waitFor();
  const names = await page.evaluate(() => window.screenTester.names);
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
