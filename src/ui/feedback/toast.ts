import styles from "./toast.module.css";

let box: HTMLElement | undefined;
let hiding: ReturnType<typeof setTimeout> | undefined;
/** What is shown, as long as no tap has followed. */
const unread = new Set<string>();

/** Milliseconds that it takes to notice a message, and to read each of its letters. */
const noticing = 1000;
const readingLetter = 50;

const readingTime = (message: string) => Math.max(2000, noticing + readingLetter * message.length);

/** How much of the page lies below what is seen of it: an iPhone's keyboard covers its end. */
function measureUnseen(): number {
  const { offsetTop, height } = window.visualViewport!;
  return Math.max(0, document.documentElement.clientHeight - offsetTop - height);
}

/**
 * Shows a short message over everything, for `duration` milliseconds or as long as it takes to read it. One that
 * comes by itself meanwhile stands below it; what a tap leads to replaces it. What it returns hides it earlier.
 */
export function showToastMessage(message: string, duration = readingTime(message)): () => void {
  if (!box?.isConnected) {
    box = document.createElement("div");
    box.className = styles.toast!;
    box.role = "status";
    document.body.append(box);
    for (const event of ["pointerdown", "keydown"]) {
      addEventListener(event, () => unread.clear(), { capture: true });
    }
  }
  const toast = box;
  if (toast.dataset.shown === undefined) unread.clear();
  unread.add(message);
  const messages = [...unread].join("\n");
  toast.textContent = messages;
  toast.style.marginBottom = `${measureUnseen()}px`;
  toast.dataset.shown = "";
  clearTimeout(hiding);
  const hide = () => delete toast.dataset.shown;
  const own = setTimeout(hide, unread.size > 1 ? Math.max(duration, readingTime(messages)) : duration);
  hiding = own;
  return () => {
    unread.delete(message);
    if (hiding === own) hide();
  };
}
