declare global {
  /** The last tap on the picture, as the page itself has noted it: where, and the text of the button there. */
  var earlyTap: { readonly x: number; readonly y: number; readonly label?: string } | undefined;
}

/** Once the app has taken the picture's place: presses the button that the user has tapped on the picture. */
export function repeatEarlyTap(): void {
  const tap = globalThis.earlyTap;
  globalThis.onpointerup = null;
  globalThis.earlyTap = undefined;
  if (tap?.label === undefined) return;
  const button = document.elementFromPoint(tap.x, tap.y)?.closest("button");
  // Something else may lie there by now.
  if (button?.textContent === tap.label) button.click();
}
