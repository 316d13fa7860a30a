import type { BrowserName } from "../../scripts/browsers";
import { openPuppeteerWindow } from "./puppeteer_window";
import { openWebkitWindow } from "./webkit_window";

export interface Point {
  readonly x: number;
  readonly y: number;
}

/** A browser of its own, with nothing stored yet: what its driver can do, in whatever engine. */
export interface EngineWindow {
  open(address: string): Promise<void>;
  /** Runs in the page what needs nothing from outside itself, and waits for its promise. */
  run<Values extends unknown[], Result>(
    work: (...values: Values) => Result,
    ...values: Values
  ): Promise<Awaited<Result>>;
  tap(point: Point): Promise<void>;
  write(text: string): Promise<void>;
  /** A PNG of what is shown. */
  takePicture(): Promise<Uint8Array>;
  /** How many windows the browser has open, with those that the page has opened. */
  countWindows(): Promise<number>;
  close(): Promise<void>;
}

/** As tall as a phone, and as narrow as the browser lets it be. */
export const phoneSize = { width: 360, height: 800 };

export const openEngine = (name: BrowserName): Promise<EngineWindow> =>
  name === "webkit" ? openWebkitWindow() : openPuppeteerWindow(name);
