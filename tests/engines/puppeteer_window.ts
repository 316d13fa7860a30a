import { launch } from "puppeteer-core";
import { findBrowser } from "../../scripts/browsers";
import { type EngineWindow, phoneSize } from "./engine_window";

/** Chromium, or Firefox. */
export async function openPuppeteerWindow(name: "chromium" | "firefox"): Promise<EngineWindow> {
  const browser = await launch({
    browser: name === "firefox" ? "firefox" : "chrome",
    executablePath: findBrowser(name)![0],
    // Chromium has none for root.
    args: name === "chromium" && process.getuid?.() === 0 ? ["--no-sandbox"] : [],
    timeout: 120_000,
    protocolTimeout: 120_000,
  });
  const [page] = await browser.pages();
  await page!.setViewport(phoneSize);
  return {
    async open(address) {
      // Opened over itself, the app would keep the depth of its history, and step back while it still loads.
      await page!.goto("about:blank");
      await page!.goto(address);
    },
    run: (work, ...values) => page!.evaluate(work as (...all: unknown[]) => never, ...values),
    tap: ({ x, y }) => page!.mouse.click(x, y),
    write: (text) => page!.keyboard.type(text),
    takePicture: () => page!.screenshot(),
    countWindows: async () => (await browser.pages()).length,
    close: () => browser.close(),
  };
}
