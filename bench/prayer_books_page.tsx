/*
 * Sets the app's handling of a prayer book against plainer work: installing a package against
 * writing its file, listing seasons against one SQL statement, the reader against bare paragraphs.
 * `install` has to come first, as the list and the texts are read from the `mafatih` database that
 * it puts in place. The list and the installing come back as ratios; `measureText` gives plain
 * milliseconds, which the caller has to set against each other.
 */
import { createRoot } from "react-dom/client";
import { DatabaseProvider } from "../src/core/database/database_provider";
import { openPrebuiltDatabase } from "../src/core/database/open_databases";
import { prayerBookDatabases } from "../src/core/database/prayer_book_databases";
import { serviceRegistry } from "../src/core/registry/service_registry";
import { listMafatihSeasons } from "../src/features/prayer_books/sources/book_indexes";
import { readText } from "../src/features/prayer_books/sources/prayer_texts";
import { openMemoryEngine } from "../src/platform/database/open_memory_engine";
import { openWorkerEngine } from "../src/platform/database/worker_engine";
import { startApp, timeScreen } from "./app_screens";
import { compare, compareTimes, nextPicture, time } from "./compare";

const { mafatih } = prayerBookDatabases;
/** Texts of 4 and of 287 passages. */
const [shortest, longest] = [108, 2];
const openReader = (prayer: number) => timeScreen("mafatih_details", { id: prayer }, "article");

async function showPlainly(prayer: number): Promise<number> {
  // Read before the clock starts, so the plain time covers drawing alone.
  const { rows } = await readText("mafatih", prayer);
  const place = document.body.appendChild(document.createElement("div"));
  return time(async () => {
    createRoot(place).render(
      rows.flatMap(({ id, arabicText, persianText }) => [
        <p key={`${id}a`}>{arabicText}</p>,
        <p key={`${id}b`}>{persianText}</p>,
      ]),
    );
    // `render` only schedules the work, so this waits until React has put the paragraphs in, then
    // for one picture more.
    while (!place.firstChild) await nextPicture();
    await nextPicture();
  });
}

const prayerBooksBench = {
  async install(): Promise<void> {
    const content = await (await fetch("/stand-in/packages/mafatih.v3.db")).blob();
    await serviceRegistry.get(DatabaseProvider).installPrebuiltDatabase(mafatih, 3, content, []);
  },

  async measureInstalling(): Promise<number> {
    // Built outside the clock and shared by both sides, so they store the same bytes.
    const content = await buildLargeDatabase();
    const databases = serviceRegistry.get(DatabaseProvider);
    const engine = openWorkerEngine();
    // Counts up with each install, from 2 on, so no two of these installs carry the same version.
    let version = 1;
    const install = () =>
      time(() =>
        databases.installPrebuiltDatabase(prayerBookDatabases.famousPray, ++version, content, ["texts"]),
      );
    // Only adding the file is timed; it is removed afterwards, so the next write starts without
    // it.
    const write = async () => {
      const taken = await time(() => engine.addFile("written.db", content));
      await engine.removeFile("written.db");
      return taken;
    };
    return compareTimes(install, write, 9);
  },

  /** Only once a page: a browser remembers the shapes of the words that it has drawn. */
  async measureText(how: "reader" | "plain"): Promise<number> {
    const show = how === "reader" ? openReader : showPlainly;
    // The first text also loads code and fonts.
    await show(shortest);
    return show(longest);
  },

  async measureList(): Promise<number> {
    const database = await openPrebuiltDatabase(mafatih);
    const sql = `SELECT season.id, title, count FROM season LEFT JOIN
      (SELECT season_id, count(*) AS count FROM mafatihPraying GROUP BY season_id) ON season_id = season.id
      WHERE mafatihCategory_id = 17 ORDER BY weight`;
    // A sample is 100 readings one after another, so that the clock's coarse steps weigh little.
    const hundredTimes = (work: () => Promise<unknown>) => async () => {
      for (let done = 0; done < 100; done += 1) await work();
    };
    return compare(
      hundredTimes(() => listMafatihSeasons(17)),
      hundredTimes(() => database.query(sql)),
    );
  },
};

/** A database of some 20 MB, as a package of a book may be. */
async function buildLargeDatabase(): Promise<Blob> {
  const engine = await openMemoryEngine();
  // 200 rows of 100,000 random bytes make 20,000,000. The filled array repeats one statement
  // object, but SQLite draws new bytes each time it runs.
  await engine.run("large.db", "create", [
    { sql: "CREATE TABLE texts (content)" },
    ...Array(200).fill({ sql: "INSERT INTO texts VALUES (randomblob(100000))" }),
  ]);
  return engine.readFile("large.db");
}

declare global {
  interface Window {
    prayerBooksBench: typeof prayerBooksBench;
  }
}

await startApp();
window.prayerBooksBench = prayerBooksBench;
