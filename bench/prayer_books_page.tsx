import { createRoot } from "react-dom/client";
import { DatabaseProvider } from "../src/core/database/database_provider";
import { openPrebuiltDatabase } from "../src/core/database/open_databases";
import { prayerBookDatabases } from "../src/core/database/prayer_book_databases";
import { appNavigator, pushScreenRoute } from "../src/core/navigation/navigation";
import { serviceRegistry } from "../src/core/registry/service_registry";
import { listMafatihSeasons } from "../src/features/prayer_books/sources/book_indexes";
import { readText } from "../src/features/prayer_books/sources/prayer_texts";
import { registerCoreServices } from "../src/start/register_core_services";
import { resolveScreen } from "../src/start/resolve_screen";
import { NavigatorView } from "../src/ui/screen/navigator_view";

const { mafatih } = prayerBookDatabases;
/** The longest text there is. */
const baqara = 2;
const rounds = 15;

const nextPicture = () =>
  new Promise((resolve) => {
    const { port1, port2 } = new MessageChannel();
    port1.onmessage = resolve;
    requestAnimationFrame(() => port2.postMessage(undefined));
  });

async function time(work: () => Promise<unknown>): Promise<number> {
  const start = performance.now();
  await work();
  return performance.now() - start;
}

const median = (values: number[]): number => values.sort((a, b) => a - b)[values.length >> 1]!;

/** How much longer one work takes than another, in the middle of several rounds. The first ones load code and fonts. */
async function compare(works: readonly (() => Promise<number>)[]): Promise<number> {
  const ratios: number[] = [];
  for (let round = 0; round < rounds; round += 1) {
    const [one, other] = [await works[0]!(), await works[1]!()];
    if (round > 2) ratios.push(one / other);
  }
  return median(ratios);
}

async function openReader(): Promise<number> {
  const taken = await time(async () => {
    void pushScreenRoute("mafatih_details", { id: baqara });
    while (!document.querySelector("article")) await nextPicture();
  });
  appNavigator().back();
  while (document.querySelector("article")) await nextPicture();
  return taken;
}

const prayerBooksBench = {
  async install(): Promise<void> {
    const content = await (await fetch("/stand-in/packages/mafatih.v3.db")).blob();
    await serviceRegistry.get(DatabaseProvider).installPrebuiltDatabase(mafatih, 3, content, []);
  },

  async measureText(): Promise<number> {
    const { rows } = await readText("mafatih", baqara);
    const place = document.body.appendChild(document.createElement("div"));
    const showPlain = () =>
      time(async () => {
        const root = createRoot(place);
        root.render(
          rows.flatMap(({ id, arabicText, persianText }) => [
            <p key={`${id}a`}>{arabicText}</p>,
            <p key={`${id}b`}>{persianText}</p>,
          ]),
        );
        await nextPicture();
        root.unmount();
      });
    return compare([openReader, showPlain]);
  },

  async measureList(): Promise<number> {
    const database = await openPrebuiltDatabase(mafatih);
    const sql = `SELECT season.id, title, count FROM season LEFT JOIN
      (SELECT season_id, count(*) AS count FROM mafatihPraying GROUP BY season_id) ON season_id = season.id
      WHERE mafatihCategory_id = 17 ORDER BY weight`;
    const hundredTimes = (work: () => Promise<unknown>) => () =>
      time(async () => {
        for (let done = 0; done < 100; done += 1) await work();
      });
    return compare([hundredTimes(() => listMafatihSeasons(17)), hundredTimes(() => database.query(sql))]);
  },
};

declare global {
  interface Window {
    prayerBooksBench: typeof prayerBooksBench;
  }
}

await registerCoreServices();
appNavigator().resetToScreen("DateConversionScreen");
createRoot(document.getElementById("root")!).render(<NavigatorView resolveScreen={resolveScreen} />);
window.prayerBooksBench = prayerBooksBench;
