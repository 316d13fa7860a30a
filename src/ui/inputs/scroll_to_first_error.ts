/** Brings the first entry with an error into view, as soon as the errors are drawn. */
export function scrollToFirstError(): void {
  requestAnimationFrame(() => {
    const wrong = document.querySelector(
      "[data-route]:not([aria-hidden]) :is([data-invalid], [aria-invalid=true])",
    );
    wrong?.scrollIntoView({ block: "center", behavior: "smooth" });
  });
}
