/** Gives the phone's status bar the colour of what lies at the upper edge of the page. */
export function colorSystemBar(): void {
  let element = document.elementFromPoint(window.innerWidth / 2, 1);
  while (element) {
    const { backgroundColor } = getComputedStyle(element);
    if (backgroundColor !== "rgba(0, 0, 0, 0)") {
      document.querySelector("meta[name=theme-color]")?.setAttribute("content", backgroundColor);
      return;
    }
    element = element.parentElement;
  }
}
