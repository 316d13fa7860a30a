import { afterAll, beforeEach, expect, test, vi } from "vitest";
import { openTestDatabases } from "../../../../service/open_test_databases";
import { startFileService } from "../../../../service/start_file_service";
import { startTestSession } from "../../../../service/start_test_session";
import { buildSettings } from "../../../core/build_settings";
import type { DatabaseProvider } from "../../../core/database/database_provider";
import { prayerBookDatabases } from "../../../core/database/prayer_book_databases";
import { serviceRegistry } from "../../../core/registry/service_registry";
import { DatabaseError, deviceIsFull } from "../../../platform/database/database";
import { MemoryFiles } from "../../../platform/files/memory_files";
import { DownloadManager } from "../../downloads/manager/download_manager";
import { DownloadTaskStore } from "../../downloads/manager/download_task_store";
import { transferFile } from "../../downloads/transfer/transfer_file";
import { listMafatihCategories } from "../sources/book_indexes";
import type { BookPackage } from "./book_package";
import { BookPackages } from "./book_packages";

const { apiOrigin } = buildSettings;
afterAll(() => {
  buildSettings.apiOrigin = apiOrigin;
});

let databases: DatabaseProvider;
let files: MemoryFiles;
let packages: BookPackages;
/** What the service says of a package, where it isn't the truth. */
let said: object | null | undefined;
let offer: (version: number) => Promise<unknown>;
let requests: Request[];
/** What has come over a real connection. */
let fetched: Request[];

beforeEach(async () => {
  const { address, requests: received } = await startFileService();
  fetched = received;
  buildSettings.apiOrigin = address;
  said = undefined;
  const session = await startTestSession({}, ({ url }) =>
    said !== undefined && url.includes("getOfflineSection") ? Response.json({ data: said }) : undefined,
  );
  ({ requests } = session);
  offer = (packageVersion) =>
    session.client.postApiRequest(`${address}/stand-in/behaviour`, { packageVersion });
  databases = await openTestDatabases();
  files = new MemoryFiles();
  const store = new DownloadTaskStore(
    () => databases.getDownloadDatabase(),
    () => undefined,
  );
  const manager = new DownloadManager(store, files, (transfer, signal, onProgress) =>
    transferFile(transfer, files, signal, onProgress),
  );
  serviceRegistry.registerInstanceIfAbsent(DownloadManager, manager);
  packages = new BookPackages();
});

const installedVersion = () => databases.findInstalledVersion(prayerBookDatabases.mafatih);

async function find(): Promise<BookPackage> {
  const found = await packages.findNewPackage("mafatih");
  if (typeof found === "string") throw new Error(found);
  return found;
}

test("a book is downloaded, installed and read from the phone", async () => {
  const flag = packages.isInstalled("mafatih");
  await expect.poll(() => flag.value).toBe(false);
  const found = await find();
  expect(found.version).toBe(3);
  await Promise.all([packages.install(found), packages.install(found)]);
  expect([packages.stateOf(found).value.status, flag.value]).toEqual(["complete", true]);
  expect(await files.list("downloads/prayerBooks")).toEqual([]);

  requests.length = 0;
  expect(await listMafatihCategories()).toHaveLength(5);
  expect(requests).toEqual([]);
  expect(await packages.findNewPackage("mafatih")).toBe("شما آخرین نسخه را دانلود کرده‌اید.");
});

test("a newer version takes the place of the one that is there, and only of that", async () => {
  await packages.update("mafatih");
  expect(await installedVersion()).toBeUndefined();
  await packages.install(await find());
  await offer(4);
  await packages.update("mafatih");
  expect(await installedVersion()).toBe(4);
  expect(await listMafatihCategories()).toHaveLength(5);
});

test("a package that isn't what was promised, or no book at all, leaves the book as it was", async () => {
  await packages.install(await find());
  await offer(4);
  const newer = await find();
  const link = `${buildSettings.apiOrigin}/stand-in/documents/a.html`;
  const page = await (await fetch(link)).arrayBuffer();
  const hash = Buffer.from(await crypto.subtle.digest("SHA-256", page)).toString("hex");
  for (const bad of [
    { ...newer, hash: "0".repeat(64) },
    { ...newer, link, hash },
  ]) {
    await packages.install(bad);
    expect(packages.stateOf(bad).value.status).toBe("failed");
    expect(await installedVersion()).toBe(3);
    expect(await listMafatihCategories()).toHaveLength(5);
  }
  await packages.install(newer);
  expect(await installedVersion()).toBe(4);
});

test("a package for which there is no room says so", async () => {
  const full = new DatabaseError(`SQLITE_FULL: ${deviceIsFull}`);
  vi.spyOn(databases, "installPrebuiltDatabase").mockRejectedValueOnce(full);
  const found = await find();
  await packages.install(found);
  expect(packages.stateOf(found).value).toMatchObject({ status: "failed", errorCode: 11 });
});

test("an update that can't be installed is fetched once, until the next start", async () => {
  await packages.install(await find());
  const file = `${buildSettings.apiOrigin}/stand-in/documents/a.html`;
  said = { version: 4, file, sha256: "0".repeat(64) };
  await packages.update("mafatih");
  expect(fetched.at(-1)!.url).toBe(file);
  fetched.length = 0;
  await packages.update("mafatih");
  expect(fetched).toEqual([]);
});

test.each([
  ["none", null, "این دعا نسخه آفلاین ندارد."],
  ["an empty one", { version: 0 }, "اطلاعاتی جهت دانلود وجود ندارد."],
  ["one without a digest", { version: 3.7, file: "https://a.example/b.db" }, "این دعا نسخه آفلاین ندارد."],
  [
    "one from an open address",
    { version: 3, file: "http://a.example/b.db", md5: "ab" },
    "این دعا نسخه آفلاین ندارد.",
  ],
])("a service that offers %s is told of in words", async (_name, answer, message) => {
  said = answer;
  expect(await packages.findNewPackage("mafatih")).toBe(message);
});
