/*
 * Compares a sync of 3,000 questions with a bare insert of the same rows. `fetch` is replaced for
 * the whole page, so the network has no part in the times. A first sync outside the rounds yields
 * the rows for the inserts, and after it both ways fill an emptied table in turn.
 */
import { assetDatabases } from "../src/core/database/asset_databases";
import { insertRows } from "../src/core/database/insert_rows";
import { openPrebuiltDatabase } from "../src/core/database/open_databases";
import { timeBeforeFirstSync } from "../src/core/sync/sync_bookkeeping";
import { doubtSync } from "../src/features/doubts/data/doubt_sync";
import type { Row } from "../src/platform/database/database";
import { registerCoreServices } from "../src/start/register_core_services";
import { median } from "./median";

await registerCoreServices();

const createdDoubts = Array.from({ length: 3000 }, (_, place) => ({
  id: place + 1,
  questionText: `پرسش شماره ${place + 1} درباره آنچه در این ماه باید دانست، چیست؟`,
  answerText: "پاسخی که چند سطر دارد و هر سطر آن چند کلمه. ".repeat(12),
  category_id: (place % 9) + 1,
  status: true,
  isAnswered: true,
}));
const answer = JSON.stringify({ data: { createdDoubts } });
/**
 * Opened while `fetch` is still the browser's own: after the replacement, any request made on the
 * way would get the questions' JSON.
 */
const database = await openPrebuiltDatabase(assetDatabases.doubt);
// The answer is there at once: what counts is the way from it to the last row.
window.fetch = async () => new Response(answer, { headers: { "content-type": "application/json" } });

/**
 * The table is emptied before the clock starts, so the deletion does not count and no fill meets
 * the other's rows.
 */
async function timeFilling(fill: () => Promise<unknown>): Promise<number> {
  await database.execute("DELETE FROM doubts");
  const start = performance.now();
  await fill();
  return performance.now() - start;
}

async function measureDoubtSync(): Promise<number> {
  const sync = () => doubtSync.sync({ since: timeBeforeFirstSync, startedAt: Date.now() });
  await sync();
  const rows = await database.query<Row>("SELECT * FROM doubts");
  // The first row's keys name the columns for all, which holds because one `SELECT *` gives every
  // row the same ones.
  const inserts = insertRows("doubts", Object.keys(rows[0]!), rows.map(Object.values));
  const ratios: number[] = [];
  for (let round = 0; round < 9; round += 1) {
    ratios.push((await timeFilling(sync)) / (await timeFilling(() => database.transaction(inserts))));
  }
  return median(ratios);
}

declare global {
  interface Window {
    measureDoubtSync: typeof measureDoubtSync;
  }
}

window.measureDoubtSync = measureDoubtSync;
