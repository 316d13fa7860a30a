import type { IconName } from "./icon_sources";

/** What the main page begins with: the build puts these icons into the code, all others into one file. */
export const firstIcons: readonly IconName[] = [
  "error",
  "favorite",
  "hamber_menu",
  "home",
  "library_2",
  "pin_circle",
  "profile",
  "search_2",
  "square_arrow_left_up",
];
