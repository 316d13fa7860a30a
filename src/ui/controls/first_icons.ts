import type { IconName } from "./icon_sources";

/** What the main page begins with. These icons have a file of their own, since reading all of them takes its time. */
export const firstIcons: ReadonlySet<IconName> = new Set<IconName>([
  "error",
  "favorite",
  "hamber_menu",
  "home",
  "library_2",
  "pin_circle",
  "profile",
  "search_2",
  "square_arrow_left_up",
]);
