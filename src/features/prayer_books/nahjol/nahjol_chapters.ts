import type { TextKey } from "../../../l10n/texts";
import type { IconName } from "../../../ui/controls/icon";
import type { NahjolType } from "../sources/book_indexes";

interface NahjolChapter {
  readonly type: NahjolType;
  readonly title: TextKey;
  /** How many texts the book has there. */
  readonly count: number;
  readonly icon: IconName;
}

/** The three chapters of Nahj al-Balagha. */
export const nahjolChapters: readonly NahjolChapter[] = [
  { type: 0, title: "chapter_one_sermons", count: 241, icon: "prayer_nahjol_bab3" },
  { type: 1, title: "chapter_two_letters", count: 79, icon: "prayer_nahjol_bab2" },
  { type: 2, title: "chapter_three_sayings_of_wisdom", count: 480, icon: "hekmat" },
];
