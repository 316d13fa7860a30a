import type { Page } from "playwright-core";
import { signIn, startApp } from "../start_app";
import type { screenTester } from "./screens_page";

declare global {
  interface Window {
    screenTester: typeof screenTester;
  }
}

/** Opens the app as a page that opens each of its screens by name, on a phone whose user has signed in. */
export async function openScreens(): Promise<{ page: Page; names: readonly string[] }> {
  const page = await startApp({ serviceWorkers: "block" });
  await signIn(page);
  await page.goto("/tests/screens/screens.html");
  await page.getByRole("button", { name: "منو" }).waitFor();
  return { page, names: await page.evaluate(() => window.screenTester.names) };
}
