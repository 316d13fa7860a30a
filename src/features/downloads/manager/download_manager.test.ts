import { createHash } from "node:crypto";
import { beforeEach, expect, it, vi } from "vitest";
import { startFileService } from "../../../../service/start_file_service";
import { upgradeDownloadDatabase } from "../../../core/database/upgrade_download_database";
import { EngineDatabase } from "../../../platform/database/engine_database";
import { openMemoryEngine } from "../../../platform/database/open_memory_engine";
import { MemoryFiles } from "../../../platform/files/memory_files";
import type { DownloadRequest } from "../records/download_request";
import { transferFile } from "../transfer/transfer_file";
import { DownloadManager } from "./download_manager";
import { DownloadTaskStore } from "./download_task_store";

/** Whose phone it is. */
let user: number | undefined;

beforeEach(() => {
  user = undefined;
});

async function prepare() {
  const service = await startFileService();
  const database = new EngineDatabase(await openMemoryEngine(), () => "download.db", "create");
  await upgradeDownloadDatabase(database);
  const store = new DownloadTaskStore(
    async () => database,
    () => user,
  );
  const files = new MemoryFiles();
  /** As after a start, or in a second window. */
  const openManager = () =>
    new DownloadManager(store, files, (transfer, signal, onProgress) =>
      transferFile(transfer, files, signal, onProgress),
    );
  const linkTo = (name: string) => `${service.address}/stand-in/documents/${name}`;
  const rows = async () =>
    (await store.listVisibleDownloadRecords(10)).map(({ filePath, status, progress }) => ({
      name: filePath.split("/").at(-1),
      status,
      progress,
    }));
  return { ...service, store, files, openManager, manager: openManager(), linkTo, rows };
}

it("keeps files of the same name apart", async () => {
  const { manager, linkTo, rows } = await prepare();
  const requests = [linkTo("a.pdf"), linkTo("b.html")].map((link) => ({ link, fileName: "text" }));
  const ends = await Promise.all(requests.map((request) => manager.startDownloadTask(request)));
  expect(ends.map(({ status }) => status)).toEqual(["complete", "complete"]);
  await manager.startDownloadTask(requests[0]!);
  expect((await rows()).map(({ name }) => name).sort()).toEqual(["text", "text_(2)", "text_(3)"]);
  for (const [place, beginning] of ["%PDF", "<!do"].entries()) {
    const file = await manager.findDownloadedFile(requests[place]!.link);
    expect(await file?.slice(0, 4).text()).toBe(beginning);
  }
});

it("downloads a link once at a time, and not again where one copy is enough", async () => {
  const { manager, linkTo, rows } = await prepare();
  const request = { link: linkTo("a.pdf"), options: { conflictStrategy: "abort" as const } };
  await Promise.all([manager.startDownloadTask(request), manager.startDownloadTask(request)]);
  await manager.startDownloadTask(request);
  expect(await rows()).toEqual([{ name: "a.pdf", status: "complete", progress: 100 }]);
});

it("plays a sound from a file in another quality, which counts as no download of its own link", async () => {
  const { manager, linkTo } = await prepare();
  const [link, small] = [linkTo("a.pdf"), linkTo("a_128.pdf")];
  await manager.startDownloadTask({ link: small, tag: link });
  expect(await manager.findPlayableFile(link)).toMatchObject({ name: "a_128.pdf" });
  expect(await manager.findDownloadedFile(link)).toBeUndefined();
});

it("shows a user's downloads to nobody else, and those of the app to all", async () => {
  const { manager, linkTo, rows } = await prepare();
  const [mine, packed] = [linkTo("a.pdf"), linkTo("b.pdf")];
  user = 1;
  await manager.startDownloadTask({ link: mine });
  await manager.startDownloadTask({ link: packed, hidden: true });
  user = 2;
  expect(await rows()).toEqual([]);
  expect(await manager.findDownloadedFile(mine)).toBeUndefined();
  expect(await manager.findDownloadedFile(packed)).toBeDefined();
  await manager.startDownloadTask({ link: mine });
  expect(await rows()).toMatchObject([{ name: "a_(2).pdf" }]);
  user = 1;
  expect(await rows()).toMatchObject([{ name: "a.pdf" }]);
});

it("takes no file that lies there without its row for what it fetches", async () => {
  const { manager, linkTo, files } = await prepare();
  await files.write("downloads/Ticket/text", "%PDF");
  await manager.startDownloadTask({ link: linkTo("b.html"), folder: "Ticket", fileName: "text" });
  expect(await (await manager.findDownloadedFile(linkTo("b.html")))!.slice(0, 4).text()).toBe("<!do");
});

it("keeps nothing where the device has no room to bring the file into its place", async () => {
  const { manager, linkTo, files } = await prepare();
  vi.spyOn(files, "move").mockRejectedValue(new DOMException("", "QuotaExceededError"));
  const end = await manager.startDownloadTask({ link: linkTo("a.pdf") });
  expect(end).toMatchObject({ status: "failed", errorCode: 11 });
  expect(await files.list("downloads/unfinished")).toEqual([]);
});

it("goes on in the same row after a lost connection", async () => {
  const { manager, linkTo, rows, behave, requests } = await prepare();
  const link = linkTo("a.pdf");
  await behave({ fileBreaksAt: 300 });
  expect(await manager.startDownloadTask({ link })).toMatchObject({ status: "failed", errorCode: 8 });
  expect(await manager.findDownloadedFile(link)).toBeUndefined();
  await behave({});
  expect(await manager.startDownloadTask({ link })).toEqual({ status: "complete", progress: 1 });
  expect(requests.at(-1)!.headers.get("range")).toBe("bytes=300-");
  expect(await rows()).toEqual([{ name: "a.pdf", status: "complete", progress: 100 }]);
});

it("takes no page for the file in whose place a host shows it, and goes on once the file is back", async () => {
  const { manager, linkTo, behave, requests } = await prepare();
  const link = linkTo("a.pdf");
  await behave({ isClosed: true });
  for (const allowGetTotalSize of [true, false]) {
    const end = await manager.startDownloadTask({ link, options: { allowGetTotalSize } });
    expect(end.status).toBe("failed");
  }
  await behave({ fileBreaksAt: 300 });
  await manager.startDownloadTask({ link });
  await behave({ isClosed: true });
  expect(await manager.startDownloadTask({ link })).toMatchObject({ status: "failed" });
  await behave({});
  expect(await manager.startDownloadTask({ link })).toMatchObject({ status: "complete" });
  expect(requests.at(-1)!.headers.get("range")).toBe("bytes=300-");
  expect(await (await manager.findDownloadedFile(link))!.slice(0, 4).text()).toBe("%PDF");
});

it("goes on at the next start with what a closed window left behind", async () => {
  const { manager, openManager, linkTo, store, files, behave } = await prepare();
  const [link, hidden] = [linkTo("a.pdf"), linkTo("b.pdf")];
  await behave({ fileSpeed: 100 });
  void manager.startDownloadTask({ link });
  void manager.startDownloadTask({ link: hidden, hidden: true });
  await vi.waitFor(async () => expect((await store.listDownloadsOfLink(hidden)).length).toBe(1));
  await behave({});

  const next = openManager();
  await next.resumeInterruptedDownloads();
  await vi.waitFor(() => expect(next.stateOf(link).value.status).toBe("complete"));
  expect(next.stateOf(hidden).value.status).toBe("idle");
  expect(await files.list("downloads/others")).toEqual(["a.pdf"]);
});

it("knows a file that came in whole before its window closed", async () => {
  const { manager, openManager, linkTo, store, requests } = await prepare();
  const link = linkTo("a.pdf");
  await manager.startDownloadTask({ link });
  const [record] = await store.listDownloadsOfLink(link);
  await store.updateDownloadRecord({ ...record!, status: "running", progress: 0 });
  const before = requests.length;
  const next = openManager();
  await next.resumeInterruptedDownloads();
  await vi.waitFor(() => expect(next.stateOf(link).value.status).toBe("complete"));
  expect((await store.findDownloadRecord(record!.id))?.status).toBe("complete");
  expect(requests.length).toBe(before);
});

it("fetches a package for a feature, and only the right one", async () => {
  const { manager, linkTo, rows } = await prepare();
  const link = linkTo("a.pdf");
  const package_ = (hashFile: string): DownloadRequest => ({
    link,
    hashFile,
    fileName: "book.db",
    folder: "prayerBooks",
    hidden: true,
    options: { healthCheckStrategy: "checkHashFile", hashAlgorithm: "sha256" },
  });
  const content = Buffer.from(await (await fetch(link)).arrayBuffer());
  const digest = createHash("sha256").update(content).digest("hex");
  expect(await manager.startDownloadTask(package_("00"))).toMatchObject({ status: "failed", errorCode: 10 });
  expect(await manager.findDownloadedFile(link)).toBeUndefined();
  expect((await manager.startDownloadTask(package_(digest))).status).toBe("complete");
  expect((await manager.findDownloadedFile(link))?.name).toBe("book.db");
  expect(await rows()).toEqual([]);
  await manager.deleteDownloadsOfLink(link);
  expect(await manager.findDownloadedFile(link)).toBeUndefined();
});

it("writes no row for what can't be had", async () => {
  const { manager, linkTo, behave, rows } = await prepare();
  await behave({ fileStatus: 404 });
  const end = (link: string) => manager.startDownloadTask({ link });
  expect(await end(linkTo("a.pdf"))).toMatchObject({ status: "failed", errorCode: 9 });
  expect(await end("http://localhost:1/a.pdf")).toMatchObject({ status: "failed", errorCode: 8 });
  expect(await end("file:///a.pdf")).toMatchObject({ status: "failed", errorCode: 9 });
  expect(await rows()).toEqual([]);
});

it("ends a download at each step of its way, and only while it runs", async () => {
  const { manager, linkTo, rows, files, behave } = await prepare();
  const link = linkTo("a.pdf");
  await behave({ fileSpeed: 100 });
  const early = manager.startDownloadTask({ link });
  manager.cancelDownloadTask(link);
  expect((await early).status).toBe("canceled");
  expect(await rows()).toEqual([]);

  const late = manager.startDownloadTask({ link });
  await vi.waitFor(() => expect(manager.stateOf(link).value.progress).toBeGreaterThan(0));
  manager.cancelDownloadTask(link);
  expect((await late).status).toBe("canceled");
  expect(await rows()).toMatchObject([{ status: "canceled" }]);
  expect(await files.list("downloads/unfinished")).toEqual([]);

  await behave({});
  await manager.startDownloadTask({ link });
  manager.cancelDownloadTask(link);
  expect(manager.stateOf(link).value.status).toBe("complete");
});

it("deletes a download with its file, also while it runs", async () => {
  const { manager, linkTo, rows, files, store, behave } = await prepare();
  const link = linkTo("a.pdf");
  await manager.startDownloadTask({ link });
  await behave({ fileSpeed: 100 });
  const running = manager.startDownloadTask({ link: linkTo("b.pdf") });
  await vi.waitFor(async () => expect((await rows()).length).toBe(2));
  for (const { id } of await store.listVisibleDownloadRecords(10)) await manager.deleteDownload(id);
  expect((await running).status).toBe("canceled");
  expect(manager.stateOf(link).value.status).toBe("idle");
  expect([await rows(), await files.list("downloads/others")]).toEqual([[], []]);
});
