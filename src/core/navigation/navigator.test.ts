import { beforeEach, expect, test, vi } from "vitest";
import type { HistoryPort } from "./history_stack";
import { Navigator, type Route } from "./navigator";

/**
 * A phone's history: it moves later than it is told to, and back leaves the app once that has made an entry without a
 * tap since the last back.
 */
class FakeHistory implements HistoryPort {
  entries = [0];
  place = 0;
  left = false;
  #isTapped = false;
  #isPassedBy = false;
  #onMoved = () => {};
  #onTap = () => {};
  #moves: Array<() => void> = [];

  get depth() {
    return this.entries[this.place]!;
  }

  push(depth: number) {
    if (!this.#isTapped) this.#isPassedBy = true;
    this.entries = [...this.entries.slice(0, this.place + 1), depth];
    this.place += 1;
  }

  go(steps: number) {
    this.#moves.push(() => {
      this.place += steps;
      this.#onMoved();
    });
  }

  letLeave() {}

  onMoved(listener: () => void) {
    this.#onMoved = listener;
    return () => {};
  }

  onTap(listener: () => void) {
    this.#onTap = listener;
    return () => {};
  }

  tap() {
    this.#isTapped = true;
    this.#onTap();
  }

  /** Lets the browser catch up. */
  settle() {
    for (let move = this.#moves.shift(); move; move = this.#moves.shift()) move();
  }

  pressBack(times = 1) {
    this.#isTapped = false;
    if (this.#isPassedBy || this.place < times) {
      this.left = true;
      return;
    }
    this.go(-times);
    this.settle();
  }
}

let history: FakeHistory;
let navigator: Navigator;

const open = (name: string): Route => {
  history.tap();
  return navigator.open("screen", name, undefined);
};
const names = () => navigator.state.map((route) => route.name);
const expectInStep = () => {
  history.settle();
  expect(history.depth).toBe(navigator.state.length);
};

beforeEach(() => {
  history = new FakeHistory();
  navigator = new Navigator(history);
  open("home");
  return () => vi.useRealTimers();
});

test("back closes what is on top and its opener gets no result", async () => {
  open("list");
  const dialog = navigator.open("dialog", "dialog", undefined);
  history.pressBack();
  expect(names()).toEqual(["home", "list"]);
  expect(await dialog.closed).toBeUndefined();
  expectInStep();
});

test("a close and an opening before the browser has moved end in step", () => {
  const dialog = navigator.open("dialog", "dialog", undefined);
  dialog.close();
  open("next");
  navigator.open("dialog", "second", undefined).close();
  expectInStep();
  expect(names()).toEqual(["home", "next"]);
  history.pressBack();
  expect(names()).toEqual(["home"]);
});

test("a route closes once, with its result", async () => {
  const list = open("list");
  const dialog = navigator.open<string>("dialog", "dialog", undefined);
  dialog.close("yes");
  dialog.close("no");
  expect(await dialog.closed).toBe("yes");
  expect(names()).toEqual(["home", "list"]);
  list.close("done");
  list.close("again");
  expect(await list.closed).toBe("done");
  expect(names()).toEqual(["home"]);
  expectInStep();
});

test("a screen that closes by itself takes its dialogs along and leaves what is not its own", async () => {
  const exam = open("exam");
  const question = navigator.open<string>("dialog", "end?", undefined);
  const sheet = navigator.open("sheet", "fonts", undefined);
  navigator.open("notice", "reminder", undefined);
  open("azan");
  navigator.open("dialog", "silent?", undefined);
  exam.close("time is up");
  expect(names()).toEqual(["home", "reminder", "azan", "silent?"]);
  expect(await Promise.all([exam, question, sheet].map(({ closed }) => closed))).toEqual([
    "time is up",
    undefined,
    undefined,
  ]);
  expectInStep();
});

test("a guard keeps the screen open, and the next back closes it", () => {
  const stop = open("list").addBackGuard(() => {
    stop();
    return false;
  });
  history.pressBack();
  expect(names()).toEqual(["home", "list"]);
  expectInStep();
  history.pressBack();
  expect(names()).toEqual(["home"]);
});

test("a guard may open a question, which the next back closes", () => {
  const editor = open("editor");
  editor.addBackGuard(() => {
    navigator.open("dialog", "save?", undefined);
    return false;
  });
  history.pressBack();
  expect(names()).toEqual(["home", "editor", "save?"]);
  history.pressBack();
  expect(names()).toEqual(["home", "editor"]);
  expectInStep();
});

test("several steps back at once close several, and the forward button changes nothing", () => {
  open("one");
  open("two");
  open("three");
  history.pressBack(2);
  expect(names()).toEqual(["home", "one"]);
  history.go(1);
  history.settle();
  expect(names()).toEqual(["home", "one"]);
  expectInStep();
});

test("a second back on the first screen leaves the app, unless the screen had a use for the first", () => {
  const stop = navigator.top!.addBackGuard(() => false);
  history.pressBack();
  stop();
  history.pressBack();
  expect(history.left).toBe(false);
  history.pressBack();
  expect(history.left).toBe(true);
});

test("after the first back on the first screen, a tap keeps the app open for one more", () => {
  history.pressBack();
  history.tap();
  history.pressBack();
  expect(history.left).toBe(false);
});

test("what opens long after a tap has no entry until the next one, and back closes it alone", () => {
  vi.useFakeTimers();
  open("list");
  vi.advanceTimersByTime(60_000);
  navigator.open("screen", "azan", undefined);
  history.pressBack();
  expect(names()).toEqual(["home", "list"]);

  navigator.open("screen", "azan", undefined);
  history.tap();
  expectInStep();
  history.pressBack();
  history.pressBack();
  expect(names()).toEqual(["home"]);
  expect(history.left).toBe(false);
});

test("a screen opened in place ends the one on top with the dialogs over it", async () => {
  const list = open("list");
  const dialog = navigator.open("dialog", "no access", undefined);
  void navigator.replaceScreen("MainPage");
  expect(names()).toEqual(["home", "MainPage"]);
  expect(await Promise.all([list.closed, dialog.closed])).toEqual([undefined, undefined]);
  expectInStep();
});

test("after a reload deep in the app the old entries are gone through", () => {
  const reloaded = new FakeHistory();
  reloaded.entries = [0, 1, 2, 3];
  reloaded.place = 3;
  const fresh = new Navigator(reloaded);
  fresh.open("screen", "home", undefined);
  reloaded.settle();
  expect(reloaded.depth).toBe(1);
});
