import { createRoot } from "react-dom/client";
import { DatabaseProvider } from "../src/core/database/database_provider";
import { serviceRegistry } from "../src/core/registry/service_registry";
import { DownloadManagementScreen } from "../src/features/downloads/management/download_management_screen";
import { defaultDownloadOptions } from "../src/features/downloads/records/download_options";
import { transferInWorker } from "../src/features/downloads/transfer/transfer_in_worker";
import { openPrivateFiles } from "../src/platform/files/open_private_files";
import { registerCoreServices } from "../src/start/register_core_services";
import "../src/ui/theme/global.css";
import { compareTimes, time } from "./compare";
import { flickList, measureFrames } from "./measure_frames";

await registerCoreServices();

const megabyte = 1024 * 1024;
/** The stand-in's tones have 4000 bytes a second. */
const link = `${location.origin}/stand-in/sounds/${(64 * megabyte) / 4000}/long.mp3`;
const tempPath = "bench";
const place = document.getElementById("root")!;

const download = () =>
  transferInWorker(
    { link, tempPath, totalBytes: 64 * megabyte, hashFile: null, options: defaultDownloadOptions },
    new AbortController().signal,
    () => {},
  );

async function throwAway(): Promise<void> {
  const reader = (await fetch(link)).body!.getReader();
  while (!(await reader.read()).done);
}

async function openList() {
  const root = createRoot(place);
  root.render(<DownloadManagementScreen />);
  while (!place.querySelector("article")) await new Promise(requestAnimationFrame);
  return root;
}

/** Makes a list of so many downloads. */
async function fill(rows: number): Promise<void> {
  const database = await serviceRegistry.get(DatabaseProvider).getDownloadDatabase();
  await database.execute("DELETE FROM download");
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
    const bare = await time(throwAway);
    const stored = await time(download);
    await openPrivateFiles().remove(tempPath);
    return stored / bare;
  },

  measureOpening(): Promise<number> {
    const open = (rows: number) => async () => {
      await fill(rows);
      const start = performance.now();
      const root = await openList();
      const end = performance.now();
      root.unmount();
      return end - start;
    };
    return compareTimes(open(1000), open(10));
  },

  /** The time of each frame, in milliseconds, while the list moves and a file comes in. */
  async measureFrames(): Promise<number[]> {
    await fill(1000);
    const root = await openList();
    const running = download();
    const times = await measureFrames(200, flickList(place));
    await running;
    root.unmount();
    return times;
  },
};

Object.assign(window, { downloadsBench });
