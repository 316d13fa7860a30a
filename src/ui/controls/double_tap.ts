/** Until then a second tap belongs to the first: a button that stays busy so long takes both as one. */
export const doubleTapEnd = (): Promise<void> => new Promise((resolve) => setTimeout(resolve, 400));
