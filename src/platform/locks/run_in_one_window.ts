import { onSleep } from "../window_sleep/window_sleep";
import { runExclusively } from "./run_exclusively";

/**
 * For what one window of the app does for all of them, such as ringing. It begins when no other window is at it, and
 * ends when the browser lets this one stand still: then the next takes over.
 */
export async function runInOneWindow(name: string, begin: () => void, end: () => void): Promise<never> {
  for (;;) {
    let back: Promise<void> | undefined;
    await runExclusively(name, async () => {
      begin();
      await new Promise<void>((resolve) => {
        const stopListening = onSleep((awake) => {
          stopListening();
          back = awake;
          resolve();
        });
      });
      end();
    });
    await back;
  }
}
