import { vi } from "vitest";
import type { BrowserName } from "../../scripts/browsers";
import { type EngineWindow, openEngine, type Point } from "./engine_window";

/** Where a finger reaches a control whose name begins so. */
function findControl(name: string): Point | undefined {
  const controls = document.querySelectorAll<HTMLElement>("button, a, input, textarea, select, [role]");
  for (const control of controls) {
    const { labels } = control as HTMLInputElement;
    const itsName = control.getAttribute("aria-label") ?? labels?.[0]?.textContent ?? control.textContent;
    if (!itsName?.trim().startsWith(name)) continue;
    control.scrollIntoView({ block: "nearest", behavior: "instant" });
    const { x, y, width, height } = control.getBoundingClientRect();
    const middle = { x: x + width / 2, y: y + height / 2 };
    const touched = document.elementFromPoint(middle.x, middle.y);
    if (control.contains(touched) || (touched && labels?.[0]?.contains(touched))) return middle;
  }
  return undefined;
}

/** Whether a text, or the beginning of one, is drawn on the page, where it is scrolled to. */
function isDrawn(text: string): boolean {
  const texts = document.evaluate(
    `//text()[starts-with(normalize-space(), ${JSON.stringify(text)})]`,
    document.body,
    null,
    XPathResult.ORDERED_NODE_SNAPSHOT_TYPE,
  );
  const range = document.createRange();
  return Array.from({ length: texts.snapshotLength }, (_, place) => texts.snapshotItem(place)!).some(
    (node) => {
      const parent = node.parentElement!;
      parent.scrollIntoView({ block: "nearest", behavior: "instant" });
      range.selectNodeContents(node);
      return range.getClientRects().length > 0 && parent.checkVisibility({ opacityProperty: true });
    },
  );
}

/** Chooses as the browser's own list does, which is out of a test's reach. */
function chooseOption(label: string, option: string): void {
  const field = document.querySelector<HTMLSelectElement>(`select[aria-label="${label}"]`)!;
  [...field.options].find(({ textContent }) => textContent === option)!.selected = true;
  for (const type of ["input", "change"]) field.dispatchEvent(new Event(type, { bubbles: true }));
}

const patience = { timeout: 100_000, interval: 100 };

/** A user with the app in one browser. He waits for what he looks for. */
export class Phone {
  readonly window: EngineWindow;
  readonly #address: string;

  private constructor(window: EngineWindow, address: string) {
    this.window = window;
    this.#address = address;
  }

  static open = async (name: BrowserName, address: string): Promise<Phone> =>
    new Phone(await openEngine(name), address);

  close = () => this.window.close();

  /** Begins at the main page, with what was stored before. */
  start = () => this.window.open(this.#address);

  /** Where a control can be tapped, once it stands still. */
  find(name: string): Promise<Point> {
    let last: Point | undefined;
    return vi.waitFor(async () => {
      const found = await this.window.run(findControl, name);
      const stands = found && last?.x === found.x && last.y === found.y;
      last = found;
      if (!stands) throw new Error(`Nobody can tap "${name}"`);
      return found;
    }, patience);
  }

  tap = async (name: string) => this.window.tap(await this.find(name));

  async fill(name: string, text: string): Promise<void> {
    await this.tap(name);
    await this.window.write(text);
  }

  async see(text: string): Promise<void> {
    await vi.waitFor(async () => {
      if (!(await this.window.run(isDrawn, text))) throw new Error(`"${text}" is nowhere to be seen`);
    }, patience);
  }

  async choose(label: string, option: string): Promise<void> {
    await this.find(label);
    await this.window.run(chooseOption, label, option);
  }
}
