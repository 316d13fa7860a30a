import type { QuranLocation } from "../records/quran_location";
import type { QuranVerse } from "../records/quran_verse";

/** The greatest part of the Quran that begins with a verse, as far as it is none that the reader reads as a whole. */
export function findMarker(
  { juz, hezb, page }: QuranVerse,
  before: QuranVerse | undefined,
  { kind }: QuranLocation,
): QuranLocation | undefined {
  if (before && kind !== "juz" && juz !== before.juz) return { kind: "juz", number: juz };
  if (before && kind !== "hezb" && hezb !== before.hezb) return { kind: "hezb", number: hezb };
  return page === before?.page ? undefined : { kind: "page", number: page };
}
