import { showToastMessage } from "../../../ui/feedback/toast";
import { isAzanEnabled } from "../settings/azan_settings";

/** Milliseconds in which nearly everybody who opens the app has tapped something. */
const usualStart = 10_000;
const untilTapped = 24 * 3_600_000;

let isWaiting = false;

/** Whether the app is open, nobody has touched it yet, and its browser lets nothing sound until then. */
export const waitsForTap = (): boolean => isWaiting;

/**
 * A browser that has just been started lets nothing sound before a tap. Who opens the app only to have it in view, or
 * whose phone did so by itself, would hear no azan until then.
 */
export async function askForTap(): Promise<void> {
  await new Promise((resolve) => setTimeout(resolve, usualStart));
  if (navigator.userActivation.hasBeenActive || !isAzanEnabled() || (await maySound())) return;
  isWaiting = true;
  const hide = showToastMessage("برای آنکه اذان به صدا درآید، یک بار صفحه را لمس کنید.", untilTapped);
  const end = () => {
    isWaiting = false;
    hide();
  };
  addEventListener("click", end, { capture: true, once: true });
}

/** An app on the home screen may without a tap, too. */
async function maySound(): Promise<boolean> {
  const context = new AudioContext();
  await Promise.race([context.resume(), new Promise((resolve) => setTimeout(resolve, 1000))]);
  const isAllowed = context.state === "running";
  await context.close();
  return isAllowed;
}
