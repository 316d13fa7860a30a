import { type BookPart, type PrayerListItem, readBookPart, readPrayerListItem } from "../records/book_part";
import { type PrayerCollection, prayerCollectionTypes } from "../records/prayer_collection";
import { askBook } from "./ask_book";

/** The service sends a list whole. */
const count = 500;

/** Of Nahj al-Balagha: sermons, letters and sayings. */
export type NahjolType = 0 | 1 | 2;

/** The complete Sahifa, as the service counts it among the types of Nahj al-Balagha. */
export const completeSahifehType = 3;

export const listMafatihCategories = (): Promise<BookPart[]> =>
  askBook(
    "mafatih",
    {
      path: "mafatih/mafatihCategoryApi/getMafatihCategories/",
      sql: `SELECT *, (SELECT count(*) FROM season WHERE mafatihCategory_id = mafatihCategory.id) AS seasonCount
        FROM mafatihCategory ORDER BY weight`,
    },
    readBookPart("seasonCount"),
  );

export const listMafatihSeasons = (category: number): Promise<BookPart[]> =>
  askBook(
    "mafatih",
    {
      path: "mafatih/seasonApi/getSeasons/",
      query: { mafatihCategory_id: category },
      sql: `SELECT *, (SELECT count(*) FROM mafatihPraying WHERE season_id = season.id) AS mafatihPrayCount
        FROM season WHERE mafatihCategory_id = ? ORDER BY weight`,
      values: [category],
    },
    readBookPart("mafatihPrayCount"),
  );

export const listMafatihPrayersOfSeason = (season: number): Promise<PrayerListItem[]> =>
  askBook(
    "mafatih",
    {
      path: "mafatih/mafatihPrayingApi/getMafatihPrayings/",
      query: { season_id: season, count },
      sql: "SELECT * FROM mafatihPraying WHERE season_id = ? ORDER BY weight",
      values: [season],
    },
    readPrayerListItem,
  );

/** The texts that a category holds outside its seasons. */
export const listMafatihPrayersOutsideSeasons = (category: number): Promise<PrayerListItem[]> =>
  askBook(
    "mafatih",
    {
      path: "mafatih/mafatihPrayingApi/getMafatihPrayings/",
      query: { mafatihCategory_id: category, count },
      sql: "SELECT * FROM mafatihPraying WHERE mafatihCategory_id = ? AND season_id IS NULL ORDER BY weight",
      values: [category],
    },
    readPrayerListItem,
  );

export const listSahifehCategories = (): Promise<BookPart[]> =>
  askBook(
    "sahifeSajadiye",
    {
      path: "sahife/sahifeCategoryApi/getSahifeCategories/",
      sql: `SELECT *, (SELECT count(*) FROM subCategory WHERE sahifeCategory_id = sahifeCategory.id) AS subCategoryCount
        FROM sahifeCategory ORDER BY weight`,
    },
    readBookPart("subCategoryCount"),
  );

export const listSahifehSubCategories = (category: number): Promise<BookPart[]> =>
  askBook(
    "sahifeSajadiye",
    {
      path: "sahife/subCategoryApi/getSubCategories/",
      query: { sahifeCategory_id: category },
      sql: `SELECT *, (SELECT count(*) FROM sahifePray WHERE subCategory_id = subCategory.id) AS sahifePrayCount
        FROM subCategory WHERE sahifeCategory_id = ? ORDER BY weight`,
      values: [category],
    },
    readBookPart("sahifePrayCount"),
  );

export const listSahifehPrayers = (subCategory: number): Promise<PrayerListItem[]> =>
  askBook(
    "sahifeSajadiye",
    {
      path: "sahife/sahifePrayApi/getSahifePrays/",
      query: { subCategory_id: subCategory, count },
      sql: `SELECT id, title, enTitle, arTitle, urTitle, weight FROM sahifePray
        WHERE subCategory_id = ? ORDER BY weight`,
      values: [subCategory],
    },
    readPrayerListItem,
  );

const nahjolItems = `SELECT id, title, enTitle, arTitle, urTitle, weight FROM nahjolPray
  WHERE type = ? ORDER BY weight`;

export const listNahjolItems = (type: NahjolType): Promise<PrayerListItem[]> =>
  askBook(
    "nahjolbalagheh",
    {
      path: "nahjol/nahjolPrayApi/getNahjols/",
      query: { type, count },
      sql: nahjolItems,
      values: [type],
    },
    readPrayerListItem,
  );

export const listCompleteSahifehEntries = (): Promise<PrayerListItem[]> =>
  askBook(
    "sahifeSajadiye",
    {
      path: "nahjol/nahjolPrayApi/getNahjols/",
      query: { type: completeSahifehType, count },
      sql: nahjolItems,
      values: [completeSahifehType],
    },
    readPrayerListItem,
  );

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
      query: { prayCategory_id: category, type: prayerCollectionTypes[book], count },
      sql: `SELECT * FROM prays WHERE prayCategory_id = ? AND ${isVisible}`,
      values: [category],
    },
    readPrayerListItem,
  );
