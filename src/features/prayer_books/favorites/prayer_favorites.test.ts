import { beforeEach, expect, test, vi } from "vitest";
import { openTestDatabases } from "../../../../service/open_test_databases";
import { signInAs, startSignedInTestSession } from "../../../../service/start_test_session";
import { openApplicationDatabase } from "../../../core/database/open_databases";
import { serviceRegistry } from "../../../core/registry/service_registry";
import { signOut } from "../../../core/session/sign_out";
import { SettingsStore } from "../../../core/settings/settings_store";
import { DataSyncManager } from "../../../core/sync/data_sync_manager";
import { deviceRecord } from "../../../core/sync/device_record";
import { favoriteRows } from "./favorite_rows";
import { favoritesService } from "./favorites_service";
import { favoritesSync, fetchFavorites } from "./favorites_sync";
import { PrayerFavorites } from "./prayer_favorites";

let requests: Request[];
let isServiceDown: boolean;
let refused: string | undefined;
/** In place of what the service would list. */
let listed: readonly object[] | undefined;

beforeEach(async () => {
  isServiceDown = false;
  refused = undefined;
  listed = undefined;
  ({ requests } = await startSignedInTestSession({}, ({ url }) => {
    if (isServiceDown && url.includes("avorite")) return new Response("", { status: 503 });
    if (refused && url.includes(refused)) return new Response("", { status: 404 });
    return listed && url.includes("/getFavorite") ? Response.json({ data: listed }) : undefined;
  }));
  await openTestDatabases();
});

async function open(): Promise<PrayerFavorites> {
  const favorites = new PrayerFavorites();
  await favorites.load();
  return favorites;
}

const item = (id: number) => ({ id, title: `متن ${id}` });
const shown = async () => (await open()).state.mafatih.map(({ id }) => id);
const onService = async () => (await favoritesService.list("mafatih")).map(({ id }) => id);
const goOffline = () => vi.stubGlobal("navigator", { onLine: false });
const goOnline = () => vi.stubGlobal("navigator", { onLine: true });

test("the service follows each change, and the last one holds", async () => {
  const favorites = await open();
  await Promise.all([favorites.toggle("mafatih", item(36)), favorites.toggle("mafatih", item(55))]);
  await favorites.toggle("mafatih", item(36));
  expect(await shown()).toEqual([55]);
  await expect.poll(onService).toEqual([55]);
  await favorites.toggle("sahifehKamel", item(203));
  await expect.poll(() => favoritesService.list("sahifehKamel")).toMatchObject([{ id: 203 }]);
  expect(await favoritesService.list("sahifeh")).toEqual([]);
});

test("what was changed without a network reaches the service with the next sync", async () => {
  const favorites = await open();
  for (const id of [36, 55]) await favorites.toggle("mafatih", item(id));
  await expect.poll(onService).toEqual([55, 36]);

  goOffline();
  for (const id of [67, 55, 55]) await favorites.toggle("mafatih", item(id));
  goOnline();
  isServiceDown = true;
  await favorites.toggle("mafatih", item(36));
  expect(await shown()).toEqual([55, 67]);
  await expect(favorites.sync("mafatih")).rejects.toThrow();
  isServiceDown = false;
  await Promise.all([favorites.sync("mafatih"), favorites.sync("mafatih")]);
  expect((await onService()).sort()).toEqual([55, 67]);
  expect(await shown()).toEqual([55, 67]);
  expect(await favoriteRows.list()).toHaveLength(2);
});

test("favourites of other phones come with a sync, each once, but not those that were removed here", async () => {
  for (const id of [36, 55, 67]) await favoritesService.add("mafatih", id);
  const favorites = await open();
  await Promise.all([favorites.sync("mafatih"), favorites.sync("mafatih")]);
  expect((await shown()).sort()).toEqual([36, 55, 67]);
  goOffline();
  await favorites.toggle("mafatih", item(55));
  goOnline();
  await favorites.sync("mafatih");
  expect((await shown()).sort()).toEqual([36, 67]);
  expect((await onService()).sort()).toEqual([36, 67]);
});

test("what another phone has removed goes here too, and what this one has made anew stays", async () => {
  const favorites = await open();
  for (const id of [36, 55, 67]) await favorites.toggle("mafatih", item(id));
  await expect.poll(onService).toHaveLength(3);
  await favorites.sync("mafatih");
  goOffline();
  for (const id of [55, 55]) await favorites.toggle("mafatih", item(id));
  goOnline();
  for (const id of [36, 55]) await favoritesService.remove("mafatih", id);
  await favorites.sync("mafatih");
  expect((await shown()).sort()).toEqual([55, 67]);
  expect((await onService()).sort()).toEqual([55, 67]);
});

test("a favourite stays that the service has never listed, or that may be cut off from its list", async () => {
  const favorites = await open();
  for (const id of [36, 55]) await favorites.toggle("mafatih", item(id));
  await expect.poll(onService).toHaveLength(2);
  for (const { ids, expected } of [
    { ids: [55], expected: [55, 36] },
    { ids: [55], expected: [55, 36] },
    { ids: [67], expected: [67, 55, 36] },
    // It can list two at once, so it had no other than 67.
    { ids: [67, 78], expected: [78, 67, 36] },
    { ids: [78], expected: [78, 36] },
  ]) {
    listed = ids.map(item);
    await favorites.sync("mafatih");
    expect(await shown()).toEqual(expected);
  }
});

test("what another phone has removed does not come back from one that was updated meanwhile", async () => {
  const favorites = await open();
  for (const id of [36, 55]) await favorites.toggle("mafatih", item(id));
  await expect.poll(onService).toHaveLength(2);
  await (await openApplicationDatabase()).execute("UPDATE prayer_favorite SET is_known = 1");
  await favoritesService.remove("mafatih", 36);
  await favorites.sync("mafatih");
  expect(await onService()).toEqual([55]);
  await favoritesService.add("mafatih", 67);
  await favorites.sync("mafatih");
  expect(await shown()).toEqual([67, 55]);
});

test("another user gets what was marked signed out, and the one before finds his own again", async () => {
  const favorites = await open();
  for (const id of [36, 55]) await favorites.toggle("mafatih", item(id));
  await signOut();
  for (const id of [67, 55, 78]) await favorites.toggle("mafatih", item(id));
  await favorites.toggle("mafatih", item(78));
  expect(await shown()).toEqual([67, 36]);

  await signInAs("09120000000");
  expect(await shown()).toEqual([67]);
  await signOut();
  await signInAs("09123456789");
  expect(await shown()).toEqual([36]);
});

test("signing in brings all favourites in step that the service has; a later start asks only for what is unsent", async () => {
  refused = "getFavoriteSahife";
  const manager = new DataSyncManager(serviceRegistry.get(SettingsStore), deviceRecord);
  serviceRegistry.registerInstanceIfAbsent(DataSyncManager, manager);
  await favoritesService.add("nahjol", 12);
  await signOut();
  const favorites = await open();
  await favorites.toggle("mafatih", item(36));
  await signInAs("09123456789");
  await fetchFavorites();
  expect(await onService()).toEqual([36]);
  expect((await open()).state.nahjol.map(({ id }) => id)).toEqual([12]);

  const paths = async () => {
    requests.length = 0;
    await manager.runEntitySyncJob(favoritesSync);
    return requests.map(({ url }) => new URL(url).pathname.split("/").at(-2));
  };
  // Whether what was sent has arrived.
  expect(await paths()).toEqual(["getFavoriteMafatih"]);
  expect(await paths()).toEqual([]);
  goOffline();
  await favorites.toggle("mafatih", item(55));
  goOnline();
  expect(await paths()).toEqual(["getFavoriteMafatih", "addFavorite"]);
});
