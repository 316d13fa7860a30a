/** So many items of a row are seen until a finger moves it. */
export const firstItems = 4;

/** So many sections fit the screen below the slider and the pinned apps. */
export const countFirstSections = (): number => Math.ceil(window.innerHeight / 400);
