import type { TextKey } from "../../l10n/texts";

/** The orders in which the service's lists can be had, with their names. */
export const sortNames = {
  newest: "newest",
  chosen: "top",
  mostViewed: "most_viewed",
} as const satisfies Record<string, TextKey>;

export type ListSort = keyof typeof sortNames;
export const listSorts = Object.keys(sortNames) as readonly ListSort[];
