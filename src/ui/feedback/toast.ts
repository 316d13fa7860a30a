import styles from "./toast.module.css";

/** Holds a line for each message. */
let box: HTMLElement | undefined;
/** Whether the user has tapped since the last message came. */
let hasTapped = false;

/** Milliseconds that it takes to notice a message, and to read each of its letters. */
const noticing = 1000;
const readingLetter = 50;

const readingTime = (message: string) => Math.max(2000, noticing + readingLetter * message.length);

/** Keeps it above the end of the page that an iPhone's keyboard covers, also when that opens or closes meanwhile. */
function place(): void {
  const { offsetTop, height } = window.visualViewport!;
  const unseen = document.documentElement.clientHeight - offsetTop - height;
  box!.style.marginBottom = `${Math.max(0, unseen)}px`;
}

function openBox(): HTMLElement {
  const opened = document.createElement("div");
  opened.className = styles.toast!;
  opened.role = "status";
  document.body.append(opened);
  const noteTap = () => {
    hasTapped = true;
  };
  for (const event of ["pointerdown", "keydown"]) addEventListener(event, noteTap, { capture: true });
  window.visualViewport!.addEventListener("resize", place);
  return opened;
}

/**
 * Shows a short message over everything, for as long as it takes to read it, or for `duration` milliseconds if that is
 * longer. One that comes by itself meanwhile stands below it; what a tap leads to replaces it. What it returns hides it
 * earlier.
 */
export function showToastMessage(message: string, duration = 0): () => void {
  box ??= openBox();
  const toast = box;
  const isOver = hasTapped || toast.dataset.shown === undefined;
  for (const other of [...toast.children]) if (isOver || other.textContent === message) other.remove();
  hasTapped = false;
  const line = document.createElement("div");
  line.textContent = message;
  toast.append(line);
  place();
  toast.dataset.shown = "";

  const hide = () => {
    if (toast.childElementCount > 1) line.remove();
    // The last one stays in the box, which fades.
    else if (line.isConnected) delete toast.dataset.shown;
  };
  // Whoever reads it has the messages above it to read first.
  const time = Math.max(duration, readingTime(toast.textContent));
  const hideInTime = () => void setTimeout(hide, time);
  // Out of sight nobody reads it: its time begins when the user comes back.
  if (document.hidden) document.addEventListener("visibilitychange", hideInTime, { once: true });
  else hideInTime();
  return hide;
}
