import styles from "./toast.module.css";

let box: HTMLElement | undefined;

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
  window.visualViewport!.addEventListener("resize", place);
  return opened;
}

/**
 * Shows a short message over everything, in place of the one before it, for as long as it takes to read it, or for
 * `duration` milliseconds if that is longer. What it returns hides it earlier.
 */
export function showToastMessage(message: string, duration = 0): () => void {
  box ??= openBox();
  const toast = box;
  const line = new Text(message);
  toast.replaceChildren(line);
  place();
  toast.dataset.shown = "";

  const hide = () => {
    if (line.isConnected) delete toast.dataset.shown;
  };
  const hideInTime = () => void setTimeout(hide, Math.max(duration, readingTime(message)));
  // Out of sight nobody reads it: its time begins when the user comes back.
  if (document.hidden) document.addEventListener("visibilitychange", hideInTime, { once: true });
  else hideInTime();
  return hide;
}
