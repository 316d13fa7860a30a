import type { BrowserName } from "../../scripts/browsers";
import { type EngineWindow, openEngine, type Point } from "./engine_window";

/** Where a finger reaches a control whose name begins so, and which takes taps. */
function findControl(name: string): Point | undefined {
  const controls = document.querySelectorAll<HTMLElement>("button, a, input, textarea, select, [role]");
  for (const control of controls) {
    const { labels } = control as HTMLInputElement;
    const itsName = control.getAttribute("aria-label") ?? labels?.[0]?.textContent ?? control.textContent;
    if (!itsName?.trim().startsWith(name) || control.matches(":disabled")) continue;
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

const patience = 100_000;

/** What `find` gives once it gives something. */
async function waitFor<Found>(find: () => Promise<Found | undefined>, problem: string): Promise<Found> {
  const end = Date.now() + patience;
  while (Date.now() < end) {
    const found = await find();
    if (found) return found;
    await new Promise((resolve) => setTimeout(resolve, 100));
  }
  throw new Error(problem);
}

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

  /** The first start, which asks for permissions. */
  async startFirst(): Promise<void> {
    await this.start();
    await this.tap("انجام شد");
    await this.tap("بله");
  }

  /** Begins at the main page, with what was stored before. */
  start = () => this.window.open(this.#address);

  /** Where a control can be tapped, once it stands still. */
  find(name: string): Promise<Point> {
    let last: Point | undefined;
    return waitFor(async () => {
      const found = await this.window.run(findControl, name);
      const stands = found && last?.x === found.x && last.y === found.y;
      last = found;
      return stands ? found : undefined;
    }, `Nobody can tap "${name}"`);
  }

  tap = async (name: string) => this.window.tap(await this.find(name));

  /** From the main page and back to it. */
  async signIn(): Promise<void> {
    await this.tap("پروفایل");
    await this.tap("ورود به حساب");
    await this.fill("ایمیل / شماره همراه", "09121234567");
    await this.tap("سیاست حفظ حریم خصوصی را");
    await this.tap("ورود به برنامه");
    await this.fill("کد تایید 5 رقمی", "12345");
    await this.see("مریم حسینی");
    await this.tap("صفحه اصلی");
  }

  async fill(name: string, text: string): Promise<void> {
    await this.tap(name);
    await this.window.write(text);
  }

  async see(text: string): Promise<void> {
    await waitFor(() => this.window.run(isDrawn, text), `"${text}" is nowhere to be seen`);
  }

  async choose(label: string, option: string): Promise<void> {
    await this.find(label);
    await this.window.run(chooseOption, label, option);
  }
}
