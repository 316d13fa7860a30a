import { expect, it, vi } from "vitest";
import { provideSetImmediate } from "./provide_set_immediate";

it("does once, in their order, what waited when the page was left, though its messages were lost", async () => {
  const page = new EventTarget();
  vi.stubGlobal("addEventListener", page.addEventListener.bind(page));
  const messages: (() => void)[] = [];
  class LossyChannel {
    port1 = { onmessage: () => {} };
    port2 = { postMessage: () => messages.push(() => this.port1.onmessage()) };
  }
  vi.stubGlobal("MessageChannel", LossyChannel);
  vi.stubGlobal("setImmediate", undefined);
  const arrive = () => {
    for (const message of messages.splice(0)) message();
  };
  provideSetImmediate();

  const done: string[] = [];
  const note = (...words: string[]) => done.push(words.join(" "));
  setImmediate(note, "first");
  arrive();
  setImmediate(note, "second");
  messages.length = 0;
  setImmediate(note, "third", "one");
  page.dispatchEvent(new Event("pageshow"));
  arrive();
  expect(done).toEqual(["first", "second", "third one"]);
});
