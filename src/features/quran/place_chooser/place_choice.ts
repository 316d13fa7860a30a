import { text } from "../../../l10n/texts";
import { showToastMessage } from "../../../ui/feedback/toast";
import { type QuranLocationKind, quranLocationCounts } from "../records/quran_location";

/** What stands in the tabs of a `PlaceChooser`. Only the one shown counts. */
export interface PlaceChoice {
  readonly kind: QuranLocationKind;
  /** As typed. */
  readonly page: string;
  readonly sura: readonly number[];
  readonly hezb: readonly number[];
  readonly juz: readonly number[];
}

export const noPlaceChosen: PlaceChoice = { kind: "sura", page: "", sura: [], hezb: [], juz: [] };

/** What the tab shown says. Nothing, after a word to the user, for a page that there isn't. */
export function readChosenPlaces({ kind, ...choice }: PlaceChoice): readonly number[] | undefined {
  if (kind !== "page") return choice[kind];
  if (choice.page === "") return [];
  const page = Number(choice.page);
  if (page >= 1 && page <= quranLocationCounts.page) return [page];
  showToastMessage(text("please_enter_page_number_between_n_and_m", 1, quranLocationCounts.page));
  return undefined;
}
