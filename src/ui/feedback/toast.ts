import styles from "./toast.module.css";

let box: HTMLElement | undefined;
let hiding: ReturnType<typeof setTimeout> | undefined;

/** Milliseconds that it takes to notice a message, and to read each of its letters. */
const noticing = 1000;
const readingLetter = 50;

/** How much of the page lies below what is seen of it: an iPhone's keyboard covers its end. */
function measureUnseen(): number {
  const { offsetTop, height } = window.visualViewport!;
  return Math.max(0, document.documentElement.clientHeight - offsetTop - height);
}

/**
 * Shows a short message over everything, for `duration` milliseconds or as long as it takes to read it; a new one
 * replaces it. What it returns hides it earlier.
 */
export function showToastMessage(
  message: string,
  duration = Math.max(2000, noticing + readingLetter * message.length),
): () => void {
  if (!box?.isConnected) {
    box = document.createElement("div");
    box.className = styles.toast!;
    box.role = "status";
    document.body.append(box);
  }
  const toast = box;
  toast.textContent = message;
  toast.style.marginBottom = `${measureUnseen()}px`;
  toast.dataset.shown = "";
  clearTimeout(hiding);
  const hide = () => delete toast.dataset.shown;
  const own = setTimeout(hide, duration);
  hiding = own;
  return () => {
    if (hiding === own) hide();
  };
}
