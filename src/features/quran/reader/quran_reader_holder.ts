import { JsonRecord } from "../../../core/api/json_record";
import { handleGlobalException } from "../../../core/logging/handle_global_exception";
import { RequestHolder } from "../../../core/state/request_holder";
import { groupBy } from "../../../platform/collections/group_by";
import type { TextPlace } from "../../../ui/reader/text_place";
import { quranMarks } from "../marks/quran_marks";
import { readQuranLastPlace, saveQuranLastSeen } from "../records/quran_last_seen";
import {
  nextQuranLocation,
  type QuranLocation,
  quranLocationHeading,
  quranLocationTitle,
  readQuranLocation,
} from "../records/quran_location";
import type { QuranVerse } from "../records/quran_verse";
import { loadQuranVerses, type QuranVerseSet } from "./load_quran_verses";
import { readQuranLook } from "./quran_look";
import { findRememberedPageOfSura } from "./quran_sura_pages";

/** What the reader opens: a place by its kind, as `{ sura: 2 }`, and what of it is to be seen. */
export interface QuranReaderArguments {
  readonly sura?: number;
  readonly juz?: number;
  readonly hezb?: number;
  /** Beside a sura, the page of it to open. */
  readonly page?: number;
  /** By its number in the sura. */
  readonly verse?: number;
  /** Where it was left. */
  readonly place?: TextPlace;
  /** Where it was left, if nothing else was read since. */
  readonly goesOn?: boolean;
}

/** A place of the Quran with everything that is shown of it. */
export interface QuranReaderContent extends QuranVerseSet {
  readonly location: QuranLocation;
  readonly title: string;
  readonly heading: string;
  /** The verses of each page. */
  readonly pages: readonly (readonly QuranVerse[])[];
  /** Where the reading begins. */
  readonly start: TextPlace;
}

/** The place that is read, and the places that follow it. */
export class QuranReaderHolder extends RequestHolder<QuranReaderContent> {
  #location: QuranLocation;
  #opening: JsonRecord;

  /** `prepare` runs beside the loading, which waits for it. */
  constructor(values: QuranReaderArguments, prepare: () => Promise<void> = async () => {}) {
    super(async () => {
      quranMarks().load().catch(handleGlobalException);
      const [content] = await Promise.all([this.#read(), prepare()]);
      const { title, location, start } = content;
      // Who only looks into what he is reading finds back to where he was.
      const last = this.#asksForPart() ? undefined : readQuranLastPlace(location);
      saveQuranLastSeen({ title, location, place: last ?? start }).catch(handleGlobalException);
      return content;
    });
    const location = readQuranLocation(values);
    if (!location) throw new RangeError("The Quran has no such place");
    this.#location = location;
    this.#opening = new JsonRecord(values);
  }

  get location(): QuranLocation {
    return this.#location;
  }

  /** Goes on with the next place, from its beginning. False at the end of the Quran. */
  goOn(): boolean {
    const next = nextQuranLocation(this.#location);
    if (!next) return false;
    this.#location = next;
    this.#opening = new JsonRecord({ place: 0 });
    void this.load();
    return true;
  }

  async #read(): Promise<QuranReaderContent> {
    const location = this.#location;
    const [set, remembered] = await Promise.all([
      loadQuranVerses(location),
      location.kind === "sura" && findRememberedPageOfSura(location.number),
    ]);
    const { verses } = set;
    const suraName = verses[0]?.suraName;
    return {
      ...set,
      location,
      title: quranLocationTitle(location, suraName),
      heading: quranLocationHeading(location, suraName),
      pages: [...groupBy(verses, ({ page }) => page).values()],
      start: this.#findStart(verses, remembered || undefined),
    };
  }

  #asksForPart(): boolean {
    return ["place", "page", "verse"].some((key) => this.#opening.has(key));
  }

  #findStart(verses: readonly QuranVerse[], remembered: number | undefined): TextPlace {
    const place = this.#opening.real("place");
    if (place !== undefined) return place;
    const asked = this.#opening.integer("page");
    const last = this.#opening.flag("goesOn") ? readQuranLastPlace(this.#location) : undefined;
    if (last !== undefined && [undefined, verses[Math.trunc(last)]?.page].includes(asked)) return last;
    const verse = this.#opening.integer("verse");
    const isPaged = readQuranLook(this.#location).pageView === "PageByPage";
    const page = asked ?? (isPaged ? remembered : undefined);
    const found = verses.findIndex((each) => (verse ? each.number === verse : each.page === page));
    return Math.max(found, 0);
  }
}
