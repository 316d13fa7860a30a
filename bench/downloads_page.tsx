/*
 * Measures a large transfer against the browser's own way of storing, and a long list of downloads
 * both as it opens and as it moves. Both ways of storing fetch the same link, so they differ only
 * in how the bytes reach the disk. The list's rows go straight into the database, and the screen
 * is opened on them afterwards.
 */
import { DatabaseProvider } from "../src/core/database/database_provider";
import { serviceRegistry } from "../src/core/registry/service_registry";
import { defaultDownloadOptions } from "../src/features/downloads/records/download_options";
import { transferInWorker } from "../src/features/downloads/transfer/transfer_in_worker";
import { openPrivateFiles } from "../src/platform/files/open_private_files";
import { leaveScreens, openScreen, startApp, timeScreen } from "./app_screens";
import { compareTimes, time } from "./compare";
import { flickList, measureFrames } from "./measure_frames";

await startApp();

/**
 * 64 of these at 4000 bytes a second make a tone of 16,777.216 seconds, the number in the link.
 */
const megabyte = 1024 * 1024;
/** The stand-in's tones have 4000 bytes a second. */
const link = `${location.origin}/stand-in/sounds/${(64 * megabyte) / 4000}/long.mp3`;
const tempPath = "bench";

const download = () =>
  transferInWorker(
    { link, tempPath, totalBytes: 64 * megabyte, hashFile: null, options: defaultDownloadOptions },
    new AbortController().signal,
    () => {},
  );

/** Lets the browser alone store it, on the same disk. */
async function storePlainly(): Promise<void> {
  const files = await navigator.storage.getDirectory();
  const file = await files.getFileHandle(tempPath, { create: true });
  // `pipeTo` closes the file at the end, and only then does it hold the bytes, so this wait covers
  // the whole storing.
  await (await fetch(link)).body!.pipeTo(await file.createWritable());
  await files.removeEntry(tempPath);
}

const list = ["DownloadManagementScreen", undefined, "article"] as const;

/** Makes a list of so many downloads. */
async function fill(rows: number): Promise<void> {
  const database = await serviceRegistry.get(DatabaseProvider).getDownloadDatabase();
  await database.execute("DELETE FROM download");
  // Adds rows while the last id is below `rows`: 10 gives the ids 1 to 10.
  await database.execute(
    `WITH RECURSIVE row(id) AS (SELECT 1 UNION ALL SELECT id + 1 FROM row WHERE id < ?)
    INSERT INTO download (taskId, label, link, filePath, progress, status, createdAt, updatedAt)
    SELECT id, 'صوت شماره ' || id, 'https://a.example/' || id, 'downloads/' || id || '.mp3', 100, 3, id, id FROM row`,
    [rows],
  );
}

/** What `downloads.ts` asks of this page. */
export const downloadsBench = {
  async measureTransfer(): Promise<number> {
    const plain = await time(storePlainly);
    const stored = await time(download);
    await openPrivateFiles().remove(tempPath);
    return stored / plain;
  },

  measureOpening(): Promise<number> {
    // The filling comes before `timeScreen` starts its clock, so 1000 rows cost nothing in the
    // ratio but their opening.
    const open = (rows: number) => async () => {
      await fill(rows);
      return timeScreen(...list);
    };
    return compareTimes(open(1000), open(10));
  },

  /** The time of each frame, in milliseconds, while the list moves and a file comes in. */
  async measureFrames(): Promise<number[]> {
    await fill(1000);
    await openScreen(...list);
    // Not awaited here, so that the file comes in while the frames are timed.
    const running = download();
    const times = await measureFrames(200, flickList(document.getElementById("root")!));
    // A download that failed makes the measurement fail too, and one that is still running does
    // not reach into the next.
    await running;
    await leaveScreens();
    return times;
  },
};

Object.assign(window, { downloadsBench });
