import type { PrayerBookDatabase } from "../../../core/database/prayer_book_databases";
import { type BookPart, type PrayerListItem, readBookPart, readPrayerListItem } from "../records/book_part";
import { type PrayerCollection, prayerCollectionTypes } from "../records/prayer_collection";
import { askBook } from "./ask_book";

/** With this `count` the service sends a list whole. */
export const wholeCount = 500;

/** Of Nahj al-Balagha: sermons, letters and sayings. */
export const nahjolTypes = [0, 1, 2] as const;
export type NahjolType = (typeof nahjolTypes)[number];

/** The complete Sahifa, as the service counts it among the types of Nahj al-Balagha. */
export const completeSahifehType = 3;

/** The larger part that is looked into, by its column in the package, which is the service's name for it too. */
type Whole = Readonly<Record<string, number>>;

const isIn = (whole: Whole): string =>
  Object.keys(whole)
    .map((column) => `${column} = ?`)
    .join(" AND ") || "1";

/** The rows of a table, each with the count of what lies in it: those of another table, under the service's name. */
const listParts = (
  book: PrayerBookDatabase,
  path: string,
  table: string,
  [held, heldCount]: readonly [table: string, count: string],
  whole: Whole = {},
): Promise<BookPart[]> =>
  askBook(
    book,
    {
      path,
      query: whole,
      sql: `SELECT *, (SELECT count(*) FROM ${held} WHERE ${table}_id = ${table}.id) AS ${heldCount}
        FROM ${table} WHERE ${isIn(whole)} ORDER BY weight`,
      values: Object.values(whole),
    },
    readBookPart(heldCount),
  );

/** What lists show of a text. In some tables long texts stand beside it, others have no translated titles. */
export const titleColumns = {
  mafatihPraying: "id, title, enTitle, arTitle, urTitle, weight",
  nahjolPray: "id, title, enTitle, arTitle, urTitle, weight",
  sahifePray: "*",
  prays: "*",
} as const;

const listTexts = (
  book: PrayerBookDatabase,
  path: string,
  table: keyof typeof titleColumns,
  whole: Whole,
  condition = "",
): Promise<PrayerListItem[]> =>
  askBook(
    book,
    {
      path,
      query: { ...whole, count: wholeCount },
      sql: `SELECT ${titleColumns[table]} FROM ${table}
        WHERE ${isIn(whole)} ${condition} ORDER BY weight`,
      values: Object.values(whole),
    },
    readPrayerListItem,
  );

export const listMafatihCategories = () =>
  listParts("mafatih", "mafatih/mafatihCategoryApi/getMafatihCategories/", "mafatihCategory", [
    "season",
    "seasonCount",
  ]);

export const listMafatihSeasons = (category: number) =>
  listParts("mafatih", "mafatih/seasonApi/getSeasons/", "season", ["mafatihPraying", "mafatihPrayCount"], {
    mafatihCategory_id: category,
  });

const mafatihPrayers = "mafatih/mafatihPrayingApi/getMafatihPrayings/";

export const listMafatihPrayersOfSeason = (season: number) =>
  listTexts("mafatih", mafatihPrayers, "mafatihPraying", { season_id: season });

export const listMafatihPrayersOutsideSeasons = (category: number) =>
  listTexts(
    "mafatih",
    mafatihPrayers,
    "mafatihPraying",
    { mafatihCategory_id: category },
    "AND season_id IS NULL",
  );

export const listSahifehCategories = () =>
  listParts("sahifeSajadiye", "sahife/sahifeCategoryApi/getSahifeCategories/", "sahifeCategory", [
    "subCategory",
    "subCategoryCount",
  ]);

export const listSahifehSubCategories = (category: number) =>
  listParts(
    "sahifeSajadiye",
    "sahife/subCategoryApi/getSubCategories/",
    "subCategory",
    ["sahifePray", "sahifePrayCount"],
    { sahifeCategory_id: category },
  );

export const listSahifehPrayers = (subCategory: number) =>
  listTexts("sahifeSajadiye", "sahife/sahifePrayApi/getSahifePrays/", "sahifePray", {
    subCategory_id: subCategory,
  });

const nahjolTexts = "nahjol/nahjolPrayApi/getNahjols/";

export const listNahjolItems = (type: NahjolType) =>
  listTexts("nahjolbalagheh", nahjolTexts, "nahjolPray", { type });

export const listCompleteSahifehEntries = () =>
  listTexts("sahifeSajadiye", nahjolTexts, "nahjolPray", { type: completeSahifehType });

const isVisible = "deletedAt IS NULL AND status = 1";

export const listPrayerCategories = (book: PrayerCollection): Promise<BookPart[]> =>
  askBook(
    book,
    {
      path: "pray/prayCategoryApi/getPrayCategories/",
      query: { type: prayerCollectionTypes[book] },
      sql: `SELECT *, (SELECT count(*) FROM prays WHERE prayCategory_id = praycategories.id AND ${isVisible}) AS prayCount
        FROM praycategories WHERE type = ?`,
      values: [prayerCollectionTypes[book]],
    },
    readBookPart("prayCount"),
  );

export const listCollectionPrayers = (book: PrayerCollection, category: number): Promise<PrayerListItem[]> =>
  askBook(
    book,
    {
      path: "pray/prayApi/getPraysNew/",
      query: { prayCategory_id: category, type: prayerCollectionTypes[book], count: wholeCount },
      sql: `SELECT * FROM prays WHERE prayCategory_id = ? AND ${isVisible}`,
      values: [category],
    },
    readPrayerListItem,
  );
