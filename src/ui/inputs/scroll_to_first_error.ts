/** Brings the first field with an error into view, as soon as the errors are drawn. */
export function scrollToFirstError(form: HTMLElement | null): void {
  requestAnimationFrame(() => {
    form?.querySelector("[data-invalid]")?.scrollIntoView({ block: "center", behavior: "smooth" });
  });
}
