import { runExclusively } from "./run_exclusively";

/**
 * For what one window of the app does for all of them, such as ringing. It begins when no other window is at it, and
 * ends when the browser freezes this one, long out of sight: then the next takes over.
 */
export async function runInOneWindow(name: string, begin: () => void, end: () => void): Promise<never> {
  for (;;) {
    await runExclusively(name, async () => {
      begin();
      await next("freeze");
      end();
    });
    await next("resume");
  }
}

const next = (event: "freeze" | "resume") =>
  new Promise((happen) => globalThis.document?.addEventListener(event, happen, { once: true }));
