import { text } from "../../../l10n/texts";
import type { ListedSura } from "../records/listed_place";
import { type QuranLocationKind, quranPlaceNames } from "../records/quran_location";

/** The places that are searched, all of one kind. Without numbers it is the whole Quran. */
export interface SearchScope {
  readonly kind: QuranLocationKind;
  readonly numbers: readonly number[];
}

/** So many are named; the rest is counted. */
const mostNamed = 3;

/** "سوره بقره و نساء". `suras` are all of them, for their names. */
export function describeSearchScope({ kind, numbers }: SearchScope, suras: readonly ListedSura[]): string {
  if (numbers.length === 0) return text("entire_quran");
  const kindName = text(quranPlaceNames[kind]);
  const names = numbers.map((number) => (kind === "sura" ? (suras[number - 1]?.name ?? "") : String(number)));
  const rest = names.length - mostNamed;
  const parts = names.slice(0, mostNamed);
  if (rest > 0) parts.push(`${rest} ${kindName} ${text("other")}`);
  return `${kindName} ${parts.join(` ${text("and")} `)}`;
}
