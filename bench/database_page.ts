/*
 * Times the same reads from the page through a worker and inside that worker. In each round the
 * page times its own calls first, then asks the worker over a broadcast channel for its time and
 * divides by it. The database file is added before the first round.
 */
import { callEngine } from "../src/platform/database/database_engine";
import { openWorkerEngine } from "../src/platform/database/worker_engine";
import { benchFile, timeReads } from "./time_reads";

const rounds = 15;

const engine = openWorkerEngine(
  () => new Worker(new URL("./database_page_worker.ts", import.meta.url), { type: "module" }),
);
const measurements = new BroadcastChannel("measurements");

const timeInWorker = (): Promise<number> =>
  new Promise((resolve) => {
    // Set before the request goes out, so that no answer is missed. A channel does not hear its
    // own messages.
    measurements.onmessage = ({ data }) => resolve(data);
    measurements.postMessage("start");
  });

/** How much longer a read takes through the worker than inside it, in the middle of several rounds. */
async function measureRead(): Promise<number> {
  await engine.addFile(benchFile, await (await fetch("/database/quran.db")).blob());
  const ratios: number[] = [];
  for (let round = 0; round < rounds; round += 1) {
    const through = await timeReads((method, values) => callEngine(engine, method, values));
    ratios.push(through / (await timeInWorker()));
  }
  // Of 15 sorted ratios the middle one is at 15 >> 1, which is 7.
  return ratios.sort((a, b) => a - b)[rounds >> 1]!;
}

declare global {
  interface Window {
    measureRead: typeof measureRead;
  }
}

window.measureRead = measureRead;
