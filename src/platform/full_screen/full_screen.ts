/** Not every browser can hold the display in one direction, and those on a desk refuse it. */
interface TurningOrientation {
  lock?(direction: "any" | "landscape" | "portrait"): Promise<void>;
  unlock?(): void;
}

const orientation = (): TurningOrientation => screen.orientation;

/** Lets the app turn with the phone, also where it is held upright otherwise, until the function that comes back is called. */
export function letDisplayTurn(): () => void {
  orientation()
    .lock?.("any")
    .catch(() => {});
  return () => orientation().unlock?.();
}

/**
 * Gives the whole display to the app, which then turns with the phone, until the function that comes back is called.
 * `onLeft` tells that the user has left the full screen by himself. Where there is none, the app stays as it is.
 */
export function enterFullScreen(onLeft: () => void): () => void {
  let isOver = false;
  const leave = async () => {
    if (document.fullscreenElement) await document.exitFullscreen();
  };
  const follow = () => {
    if (!document.fullscreenElement) onLeft();
  };
  const enter = async () => {
    // The document's own element, so that messages stay in sight.
    await document.documentElement.requestFullscreen({ navigationUI: "hide" });
    if (isOver) return leave();
    document.addEventListener("fullscreenchange", follow);
    letDisplayTurn();
  };
  enter().catch(() => {});
  return () => {
    isOver = true;
    document.removeEventListener("fullscreenchange", follow);
    orientation().unlock?.();
    leave().catch(() => {});
  };
}

/** Turns the display and keeps it so. False where that can't be done. */
export async function turnDisplay(direction: "landscape" | "portrait"): Promise<boolean> {
  try {
    await orientation().lock!(direction);
    return true;
  } catch {
    return false;
  }
}
