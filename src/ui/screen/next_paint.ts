/**
 * Settles once the browser has shown what was just drawn: for work that would hold the picture up. Out of sight
 * nothing is shown, so there it settles after a second.
 */
export const nextPaint = (): Promise<void> =>
  new Promise((resolve) => {
    requestAnimationFrame(() => setTimeout(resolve));
    setTimeout(resolve, 1000);
  });
