import styles from "./toast.module.css";

let box: HTMLElement | undefined;
let hiding: ReturnType<typeof setTimeout> | undefined;

/** Shows a short message over everything, for whole seconds of `duration` (milliseconds); a new one replaces it. */
export function showToastMessage(message: string, duration = 1000): void {
  if (!box?.isConnected) {
    box = document.createElement("div");
    box.className = styles.toast!;
    box.role = "status";
    document.body.append(box);
  }
  const toast = box;
  toast.textContent = message;
  toast.dataset.shown = "";
  clearTimeout(hiding);
  hiding = setTimeout(() => delete toast.dataset.shown, Math.max(1, Math.trunc(duration / 1000)) * 1000);
}
