import { type PrayerBookDatabase, prayerBookDatabases } from "../../src/core/database/prayer_book_databases";
import {
  type PrayerCollection,
  prayerCollectionTypes,
} from "../../src/features/prayer_books/records/prayer_collection";
import { prayerBooks } from "../../src/features/search/records/prayer_books";
import type { SqlValue } from "../../src/platform/database/database";
import { inPersianDigits, type QuranPrayer, readQuranPrayers } from "./quran_prayers";

export type BookRow = Readonly<Record<string, SqlValue>>;
/** The tables of a book's package. The service's answers are made of the same rows. */
export type BookTables = Readonly<Record<string, readonly BookRow[]>>;

/** Not all tables have a place for translations. */
const titled = (title: string) => ({ title, enTitle: null, arTitle: null, urTitle: null });
const named = (name: string) => ({ name, enName: null, arName: null, urName: null });

/** A text has the number of its sura, or one above 200. Their rows are counted from a thousand times that number. */
const suras = () => readQuranPrayers().suras.map((prayer, place) => ({ ...prayer, id: place + 1 }));
const supplications = () =>
  readQuranPrayers().supplications.map((prayer, place) => ({ ...prayer, id: place + 201 }));

type Prayer = QuranPrayer & { readonly id: number };

/** In a book that has other texts, they must not be taken for these. */
const asSamples = (prayers: readonly Prayer[]): Prayer[] =>
  prayers.map(({ title, passages: [first, ...others], ...prayer }) => ({
    ...prayer,
    title: `نمونه: ${title}`,
    passages: [
      { ...first!, persianText: `(نمونه‌ای از قرآن به جای متن کتاب) ${first!.persianText}` },
      ...others,
    ],
  }));

const passagesOf = (prayers: readonly Prayer[], key: string, more: (place: number) => BookRow = () => ({})) =>
  prayers.flatMap(({ id, firstNumber, passages }) =>
    passages.map(({ arabicText, persianText }, place) => ({
      id: id * 1000 + place + 1,
      arabicText,
      persianText,
      weight: place + firstNumber,
      [key]: id,
      ...more(place),
    })),
  );

const allJuz = Array.from({ length: 30 }, (_, place) => place + 1);

/** One of the others for each place, in their order. */
const spread = <Other>(others: readonly Other[], place: number, count: number): Other =>
  others[Math.floor((place / count) * others.length)]!;

const sample = (what: string, of: string) =>
  `این ${what} نمونه است و فقط جای متن اصلی را در «${of}» نشان می‌دهد. متن اصلی را سرور برنامه می‌فرستد. `;

function buildMafatih(): BookTables {
  const { chapters } = prayerBooks.mafatih;
  const filled = chapters.slice(0, -1);
  const prayers = asSamples([...suras(), ...supplications()]);
  const categoryOf = ({ id, juz }: Prayer) => (id > 200 ? filled[0]! : spread(filled, juz - 1, 30))[0];
  return {
    mafatihCategory: chapters.map(([id, title], weight) => ({ id, ...titled(title), weight })),
    season: allJuz.map((juz) => ({
      id: juz,
      ...titled(`جزء ${inPersianDigits(juz)}`),
      weight: juz,
      mafatihCategory_id: spread(filled, juz - 1, 30)[0],
    })),
    mafatihPraying: prayers.map((prayer) => ({
      id: prayer.id,
      ...titled(prayer.title),
      weight: prayer.id,
      mafatihCategory_id: categoryOf(prayer),
      season_id: prayer.id > 200 ? null : prayer.juz,
    })),
    mafatihText: passagesOf(prayers, "mafatihPraying_id"),
    mafatihInstruction: prayers
      .filter(({ id }) => id % 3 === 0)
      .map(({ id, title }) => ({
        id,
        description: `${sample("دستور", title).trim()}\nاین سطر دوم دستور نمونه است.`,
        weight: 0,
        mafatihPraying_id: id,
      })),
  };
}

const nahjolTables = (prayers: readonly Prayer[], typeOf: (prayer: Prayer) => number): BookTables => ({
  nahjolPray: prayers.map((prayer) => ({
    id: prayer.id,
    ...titled(prayer.title),
    type: typeOf(prayer),
    weight: prayer.id,
    arabicDescription: prayer.id % 2 === 0 ? null : "وصف تجريبي",
    persianDescription: prayer.id % 2 === 0 ? null : sample("توضیح", prayer.title).trim(),
    exegisis: prayer.id % 5 === 0 ? null : sample("تفسیر", prayer.title).repeat(12).trim(),
  })),
  nahjolText: passagesOf(prayers, "nahjolPray_id", (place) => ({
    persianExegisis: place % 4 === 1 ? sample("شرح", `بند ${inPersianDigits(place + 1)}`).repeat(6) : null,
    arabicExegisis: null,
  })),
});

/** What the Imam asked for persons, and against some, has no sura in its place, only what others prayed. */
const forPersons = 31;

function buildSahifeh(): BookTables {
  const { chapters } = prayerBooks.sahifeSajadiye;
  const others = chapters.slice(0, -1);
  const prayers = asSamples([
    ...suras(),
    ...supplications().map((prayer) => ({ ...prayer, id: prayer.id + 100, juz: forPersons })),
  ]);
  return {
    sahifeCategory: chapters.map(([id, name], weight) => ({ id, ...named(name), weight })),
    subCategory: [
      ...allJuz.map((juz) => ({
        id: juz,
        ...named(`جزء ${inPersianDigits(juz)}`),
        weight: juz,
        sahifeCategory_id: spread(others, juz - 1, 30)[0],
      })),
      { id: forPersons, ...named("دعاهای قرآن"), weight: forPersons, sahifeCategory_id: chapters.at(-1)![0] },
    ],
    sahifePray: prayers.map(({ id, title, juz }) => ({
      id,
      title,
      subCategory_id: juz,
      weight: id,
      voice: null,
      description: id % 5 === 0 ? null : sample("شرح", title).repeat(12).trim(),
    })),
    sahifeText: passagesOf(prayers, "sahifePray_id"),
    // The complete edition lies beside the other one.
    ...nahjolTables(asSamples(supplications()), () => 3),
  };
}

const reciters = [1, 2].map((id) => ({ id, ...named(`صدای نمونه ${inPersianDigits(id)}`) }));

/** The collections have no other place for instructions. An editor has left an empty line before this one. */
const withInstruction = (prayer: Prayer): Prayer => ({
  ...prayer,
  passages: [
    ...prayer.passages,
    { arabicText: "", persianText: "" },
    { arabicText: "", persianText: sample("دستور", prayer.title).trim() },
  ],
});

/** The last category has no prayers. */
function buildCollection(
  book: PrayerCollection,
  prayers: readonly (Prayer & { readonly category?: number })[],
): BookTables {
  const { chapters } = prayerBooks[book];
  const filled = chapters.filter(([id]) => id !== surasCategory).slice(0, -1);
  const toSpread = prayers.filter(({ category }) => !category).length;
  return {
    praycategories: chapters.map(([id, name]) => ({ id, ...named(name), type: prayerCollectionTypes[book] })),
    prays: prayers.map(({ id, title, category }, place) => ({
      id,
      title,
      prayCategory_id: category ?? spread(filled, place, toSpread)[0],
      status: 1,
      deletedAt: null,
    })),
    praytexts: passagesOf(prayers, "pray_id", () => ({ deletedAt: null })),
    prayerreaders: prayers
      .filter(({ id }) => id % 4 !== 0)
      .flatMap(({ id }) =>
        reciters.map((reciter) => ({
          id: id * 10 + reciter.id,
          voice: `stand-in/sounds/90/prayer-${id}-${reciter.id}.mp3`,
          reader_id: reciter.id,
          pray_id: id,
          deletedAt: null,
        })),
      ),
    readers: reciters,
  };
}

/** "سوره‌ها" among the famous prayers. */
const surasCategory = 5;

const builders: Readonly<Record<PrayerBookDatabase, () => BookTables>> = {
  mafatih: buildMafatih,
  sahifeSajadiye: buildSahifeh,
  nahjolbalagheh: () =>
    nahjolTables(asSamples(suras()), ({ passages: { length } }) => (length > 100 ? 0 : length > 20 ? 1 : 2)),
  famousPray: () =>
    buildCollection("famousPray", [
      ...supplications(),
      ...suras().map((prayer) => ({ ...prayer, category: surasCategory })),
    ]),
  imamZamanSpecial: () =>
    buildCollection(
      "imamZamanSpecial",
      asSamples(supplications()).map((prayer) => ({ ...prayer, id: prayer.id + 200 })),
    ),
  activityPray: () =>
    buildCollection(
      "activityPray",
      asSamples(supplications()).map((prayer) => withInstruction({ ...prayer, id: prayer.id + 400 })),
    ),
};

const built: Partial<Record<PrayerBookDatabase, BookTables>> = {};

/** The suras and supplications of the Quran, arranged as each of the books is. */
export function readPrayerBook(book: PrayerBookDatabase): BookTables {
  built[book] ??= builders[book]();
  return built[book];
}

export const prayerBookOfCode = (code: number): PrayerBookDatabase | undefined =>
  (Object.keys(prayerBookDatabases) as PrayerBookDatabase[])[code];
