import styles from "./toast.module.css";

let box: HTMLElement | undefined;
let hiding: ReturnType<typeof setTimeout> | undefined;
/** What stands in it, and for how many milliseconds. */
const messages = new Set<string>();
let time = 0;
/** Whether the user has tapped since. */
let isRead = false;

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
    isRead = true;
  };
  for (const event of ["pointerdown", "keydown"]) addEventListener(event, noteTap, { capture: true });
  window.visualViewport!.addEventListener("resize", place);
  return opened;
}

function hideInTime(): void {
  clearTimeout(hiding);
  hiding = setTimeout(hide, time);
}

function hide(): void {
  messages.clear();
  delete box!.dataset.shown;
}

/**
 * Shows a short message over everything, for `duration` milliseconds or as long as it takes to read it. One that
 * comes by itself meanwhile stands below it; what a tap leads to replaces it. What it returns hides it earlier.
 */
export function showToastMessage(message: string, duration = readingTime(message)): () => void {
  box ??= openBox();
  const toast = box;
  if (isRead) messages.clear();
  isRead = false;
  messages.add(message);
  const write = () => {
    toast.textContent = [...messages].join("\n");
  };
  write();
  place();
  toast.dataset.shown = "";
  time = messages.size > 1 ? Math.max(duration, readingTime(toast.textContent!)) : duration;
  clearTimeout(hiding);
  // Out of sight nobody reads it: its time begins when the user comes back.
  if (document.hidden) document.addEventListener("visibilitychange", hideInTime, { once: true });
  else hideInTime();
  return () => {
    if (!messages.delete(message)) return;
    if (messages.size > 0) write();
    else hide();
  };
}
