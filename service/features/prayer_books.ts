import { createHash } from "node:crypto";
import type { Context } from "hono";
import type { PrayerBookDatabase } from "../../src/core/database/prayer_book_databases";
import { containsText } from "../../src/l10n/contains_text";
import { Refusal } from "../refusal";
import { buildPrayerPackage } from "../samples/build_prayer_package";
import { type BookRow, prayerBookOfCode, readPrayerBook } from "../samples/prayer_books";
import type { StandIn } from "../stand_in";

type Table = () => readonly BookRow[];

const table =
  (book: PrayerBookDatabase, name: string): Table =>
  () =>
    readPrayerBook(book)[name]!;

/** A collection by the type that requests name it with. */
const collections = ["famousPray", "imamZamanSpecial", "activityPray"] as const;
const collectionIn = ({ req }: Context) => collections[Number(req.query("type") ?? 0)] ?? "famousPray";

const nahjol = (name: string): Table => {
  const tables = [table("nahjolbalagheh", name), table("sahifeSajadiye", name)];
  return () => tables.flatMap((read) => read());
};

/** The rows that belong to the one with this id. */
const rowsOf = (read: Table, key: string, id: unknown) => read().filter((row) => row[key] === id);

/** Rows, each with how many others belong to it. */
const counted = (rows: readonly BookRow[], name: string, others: Table, key: string) =>
  rows.map((row) => ({ ...row, [name]: rowsOf(others, key, row.id).length }));

const numberIn = ({ req }: Context, key: string): number | undefined => {
  const value = req.query(key);
  return value === undefined ? undefined : Number(value);
};

function rowIn(context: Context, read: Table): BookRow {
  const row = read().find(({ id }) => id === numberIn(context, "id"));
  if (!row) throw new Refusal(404, "این متن پیدا نشد.");
  return row;
}

export function addPrayerBookRoutes(service: StandIn): void {
  addMafatihRoutes(service);
  addSahifehRoutes(service);
  addNahjolRoutes(service);
  addCollectionRoutes(service);
  addFavoriteRoutes(service);

  service.get("offlineMaker/offlineMakerApi/getOfflineSection", async (context) => {
    const type = numberIn(context, "type")!;
    const book = prayerBookOfCode(type);
    if (!book) return null;
    const version = service.packageVersion;
    const file = await buildPrayerPackage(book);
    return {
      id: type + 1,
      version,
      type,
      file: service.addressOf(context, `packages/${book}.v${version}.db`),
      sha256: createHash("sha256")
        .update(Buffer.from(await file.arrayBuffer()))
        .digest("hex"),
    };
  });
  service.get("stand-in/packages/:name{.+\\.db}", async (context) => {
    const book = context.req.param("name")!.split(".")[0] as PrayerBookDatabase;
    return service.answerFile(context, await buildPrayerPackage(book));
  });
}

function addMafatihRoutes(service: StandIn): void {
  const seasons = table("mafatih", "season");
  const prayers = table("mafatih", "mafatihPraying");
  service.get("mafatih/mafatihCategoryApi/getMafatihCategories", () =>
    counted(readPrayerBook("mafatih").mafatihCategory!, "seasonCount", seasons, "mafatihCategory_id"),
  );
  service.get("mafatih/seasonApi/getSeasons", (context) => {
    const rows = rowsOf(seasons, "mafatihCategory_id", numberIn(context, "mafatihCategory_id"));
    return counted(rows, "mafatihPrayCount", prayers, "season_id");
  });
  service.get("mafatih/mafatihPrayingApi/getMafatihPrayings", (context) => {
    const season = numberIn(context, "season_id");
    if (season !== undefined) return rowsOf(prayers, "season_id", season);
    const rows = rowsOf(prayers, "mafatihCategory_id", numberIn(context, "mafatihCategory_id"));
    return rows.filter(({ season_id }) => season_id === null);
  });
  service.get("mafatih/mafatihPrayingApi/getMafatihPraying", (context) => {
    const row = rowIn(context, prayers);
    return {
      ...row,
      text: rowsOf(table("mafatih", "mafatihText"), "mafatihPraying_id", row.id),
      instructions: rowsOf(table("mafatih", "mafatihInstruction"), "mafatihPraying_id", row.id),
    };
  });
  service.get("search/search/mafatih", (context) =>
    findPrayers(context, prayers, {
      texts: table("mafatih", "mafatihText"),
      textKey: "mafatihPraying_id",
      categoryKey: "mafatihCategory_id",
      categoryOf: (row) => row.mafatihCategory_id,
    }),
  );
}

function addSahifehRoutes(service: StandIn): void {
  const parts = table("sahifeSajadiye", "subCategory");
  const prayers = table("sahifeSajadiye", "sahifePray");
  const texts = table("sahifeSajadiye", "sahifeText");
  service.get("sahife/sahifeCategoryApi/getSahifeCategories", () =>
    counted(readPrayerBook("sahifeSajadiye").sahifeCategory!, "subCategoryCount", parts, "sahifeCategory_id"),
  );
  service.get("sahife/subCategoryApi/getSubCategories", (context) => {
    const rows = rowsOf(parts, "sahifeCategory_id", numberIn(context, "sahifeCategory_id"));
    return counted(rows, "sahifePrayCount", prayers, "subCategory_id");
  });
  service.get("sahife/sahifePrayApi/getSahifePrays", (context) =>
    rowsOf(prayers, "subCategory_id", numberIn(context, "subCategory_id")).map(withoutLongTexts),
  );
  service.get("sahife/sahifePrayApi/getSahifePray", (context) => {
    const row = rowIn(context, prayers);
    return { ...withoutLongTexts(row), text: rowsOf(texts, "sahifePray_id", row.id) };
  });
  service.get("sahife/sahifePrayApi/getSahifeExegisis", (context) => {
    const { description } = rowIn(context, prayers);
    return { description };
  });
  service.get("search/search/sahife", (context) =>
    findPrayers(context, prayers, {
      texts,
      textKey: "sahifePray_id",
      categoryKey: "sahifeCategory_id",
      categoryOf: (row) => parts().find(({ id }) => id === row.subCategory_id)?.sahifeCategory_id,
    }),
  );
}

/** Nahj al-Balagha, and as type 3 the complete Sahifa. */
function addNahjolRoutes(service: StandIn): void {
  const prayers = nahjol("nahjolPray");
  const texts = nahjol("nahjolText");
  service.get("nahjol/nahjolPrayApi/getNahjols", (context) => {
    const type = numberIn(context, "type");
    return prayers()
      .filter((row) => type === undefined || row.type === type)
      .map(withoutLongTexts);
  });
  service.get("nahjol/nahjolPrayApi/getNahjol", (context) => {
    const { exegisis, ...row } = rowIn(context, prayers);
    return { ...row, text: rowsOf(texts, "nahjolPray_id", row.id!) };
  });
  service.get("nahjol/nahjolPrayApi/getNaholExegisis", (context) => {
    const { exegisis } = rowIn(context, prayers);
    return { exegisis };
  });
  service.get("search/search/nahjol", (context) =>
    findPrayers(context, prayers, {
      texts,
      textKey: "nahjolPray_id",
      categoryKey: "type",
      categoryOf: (row) => row.type,
    }),
  );
}

function addCollectionRoutes(service: StandIn): void {
  const prayersIn = (context: Context) => table(collectionIn(context), "prays");
  /** The table of whichever collection has the prayer. */
  const all = (name: string): Table => {
    const tables = collections.map((book) => table(book, name));
    return () => tables.flatMap((read) => read());
  };
  const recitationsOf = (context: Context, prayer: unknown) =>
    rowsOf(all("prayerreaders"), "pray_id", prayer).map(({ id, voice, reader_id }) => {
      const link = `${new URL(context.req.url).origin}/${voice}`;
      const { name } = readPrayerBook("famousPray").readers!.find((reader) => reader.id === reader_id)!;
      const at = (bitrate: number) => link.replace(".mp3", `-${bitrate}.mp3`);
      return { id, voice: link, voice_64: at(64), voice_128: at(128), reader: { id: reader_id, name } };
    });

  service.get("pray/prayCategoryApi/getPrayCategories", (context) => {
    const categories = readPrayerBook(collectionIn(context)).praycategories!;
    return counted(categories, "prayCount", prayersIn(context), "prayCategory_id");
  });
  service.get("pray/prayApi/getPraysNew", (context) =>
    rowsOf(prayersIn(context), "prayCategory_id", numberIn(context, "prayCategory_id")),
  );
  service.get("pray/prayApi/getPray", (context) => {
    const row = rowIn(context, all("prays"));
    return {
      ...row,
      faraz: rowsOf(all("praytexts"), "pray_id", row.id),
      defaultReader: recitationsOf(context, row.id)[0],
    };
  });
  service.get("reader/prayReaderApi/getPrayReader", (context) =>
    recitationsOf(context, numberIn(context, "pray_id")),
  );
  service.get("search/search/pray", (context) => {
    const book = collectionIn(context);
    return findPrayers(context, table(book, "prays"), {
      texts: table(book, "praytexts"),
      textKey: "pray_id",
      categoryKey: book === "famousPray" ? "prayerCategory_id" : "sahifeCategory_id",
      categoryOf: (row) => row.prayCategory_id,
    });
  });
}

/** What the signed-in user has bookmarked, the newest first. */
function addFavoriteRoutes(service: StandIn): void {
  const list = (path: string, key: string, prayersIn: (context: Context) => readonly BookRow[]) =>
    service.get(path, (context) => {
      const ids = service.bookmarks.itemsOf(service.requireAccount(context), key);
      const prayers = prayersIn(context);
      return ids.flatMap((marked) =>
        prayers.filter(({ id }) => id === marked).map(({ id, title }) => ({ id, title })),
      );
    });
  const completeSahifeh = "4";
  list("pray/prayApi/getFavoritePrays", "pray_id", () =>
    collections.flatMap((book) => readPrayerBook(book).prays!),
  );
  list("mafatih/mafatihPrayingApi/getFavoriteMafatih", "mafatih_id", table("mafatih", "mafatihPraying"));
  list("sahife/sahifePrayApi/getFavoriteSahife", "sahife_id", ({ req }) => {
    const { sahifePray, nahjolPray } = readPrayerBook("sahifeSajadiye");
    return req.query("type") === completeSahifeh ? nahjolPray! : sahifePray!;
  });
  list("nahjol/nahjolPrayApi/getFavoriteNahjols", "nahjol_id", table("nahjolbalagheh", "nahjolPray"));
}

const withoutLongTexts = ({
  description,
  exegisis,
  arabicDescription,
  persianDescription,
  ...row
}: BookRow) => row;

interface Searched {
  readonly texts: Table;
  readonly textKey: string;
  /** The parameter with the chosen categories. */
  readonly categoryKey: string;
  readonly categoryOf: (row: BookRow) => unknown;
}

/** Where a search looks, by the numbers of `searchOn`: the titles have 0, whole exegeses 3. */
const textColumns: Readonly<Record<string, string>> = {
  1: "arabicText",
  2: "persianText",
  3: "persianExegisis",
};

/** The search answers without "data". `text_ids` names the passages with the words, 0 the title. */
function findPrayers(
  context: Context,
  prayers: Table,
  { texts, textKey, categoryKey, categoryOf }: Searched,
): Response {
  const { req } = context;
  const contains = containsText(req.query("queryString") ?? "");
  const chosen = req.queries(categoryKey);
  const searchOn = req.queries("searchOn") ?? ["0"];
  const columns = searchOn.map((place) => textColumns[place]).filter((column) => column !== undefined);
  const found = new Map<unknown, unknown[]>();
  if (columns.length > 0) {
    for (const row of texts()) {
      if (!columns.some((column) => contains((row[column] as string | null) ?? null))) continue;
      found.set(row[textKey], [...(found.get(row[textKey]) ?? []), row.id]);
    }
  }
  const results = prayers()
    .filter((row) => !chosen || chosen.includes(String(categoryOf(row))))
    .map((row) => {
      const isTitled = searchOn.includes("0") && contains(row.title as string);
      const passages = found.get(row.id) ?? [];
      return { ...withoutLongTexts(row), text_ids: isTitled ? [0, ...passages] : passages };
    })
    .filter(({ text_ids }) => text_ids.length > 0);
  const count = Number(req.query("count") ?? 30);
  const start = (Math.max(Number(req.query("page") ?? 1), 1) - 1) * count;
  return context.json({ results: results.slice(start, start + count) });
}
