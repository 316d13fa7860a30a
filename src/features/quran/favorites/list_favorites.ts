import { loadPages, loadQuranIndex, type QuranIndex } from "../lists/load_listed_places";
import type { QuranMarkKind } from "../marks/quran_marks";
import { findVerse, type ListedPlace, type ListedVerse } from "../records/listed_place";

export interface FavoritePlaces extends QuranIndex {
  readonly page: readonly ListedPlace[];
}

export async function loadFavoritePlaces(): Promise<FavoritePlaces> {
  const [index, page] = await Promise.all([loadQuranIndex(), loadPages()]);
  return { ...index, page };
}

/** What is marked: pages and verses by their place in the Quran, the others newest first. */
export function listFavorites(
  kind: QuranMarkKind,
  marked: ReadonlySet<number>,
  places: FavoritePlaces,
): (ListedPlace | ListedVerse)[] {
  const numbers = [...marked];
  if (kind === "page" || kind === "verse") numbers.sort((one, other) => one - other);
  return numbers.flatMap(
    (number) => (kind === "verse" ? findVerse(number, places.sura) : places[kind][number - 1]) ?? [],
  );
}
