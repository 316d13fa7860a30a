import type { PrayerBookDatabase } from "../../../core/database/prayer_book_databases";
import type { ScreenTarget } from "../../../core/navigation/navigator";
import type { HomeApp } from "../../home";

/** One thing that was found. */
export interface SearchHit {
  /** Tells it from the others of its section. */
  readonly key: string | number;
  readonly title: string;
  /** The title is the text of a verse. */
  readonly isVerse?: boolean;
  readonly subtitle?: string;
  /** The address of a picture; empty for one of those that have pictures but came without. */
  readonly image?: string;
  /** Where in a prayer the words stand, in the order of reading. 0 is what comes before the first passage. */
  readonly passages?: ReadonlyArray<{ readonly number: number; readonly target: ScreenTarget }>;
  /** What a tap opens. */
  readonly target: ScreenTarget;
}

/** What a section has found, in the prayer books one group for each book. */
export interface HitGroup {
  readonly title?: string;
  readonly book?: PrayerBookDatabase;
  readonly hits: readonly SearchHit[];
}

/** All that a section has found: apps, or hits in one group or more. */
export interface Findings {
  readonly apps?: readonly HomeApp[];
  readonly groups: readonly HitGroup[];
}

export const isEmpty = ({ apps = [], groups }: Findings): boolean =>
  apps.length === 0 && groups.every(({ hits }) => hits.length === 0);
