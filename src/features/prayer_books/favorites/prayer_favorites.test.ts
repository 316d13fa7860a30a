import { beforeEach, expect, test, vi } from "vitest";
import { openTestDatabases } from "../../../../service/open_test_databases";
import { signInAs, startSignedInTestSession } from "../../../../service/start_test_session";
import { signOut } from "../../../core/session/sign_out";
import { favoriteRows } from "./favorite_rows";
import { favoritesService } from "./favorites_service";
import { PrayerFavorites } from "./prayer_favorites";

let isServiceDown: boolean;
/** In place of what the service would list. */
let listed: readonly object[] | undefined;

beforeEach(async () => {
  isServiceDown = false;
  listed = undefined;
  await startSignedInTestSession({}, ({ url }) => {
    if (isServiceDown && url.includes("avorite")) return new Response("", { status: 503 });
    return listed && url.includes("/getFavorite") ? Response.json({ data: listed }) : undefined;
  });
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
  for (const id of [67, 55, 55, 78, 78]) await favorites.toggle("mafatih", item(id));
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

test("a removal without a network reaches a service that lists only some", async () => {
  const favorites = await open();
  for (const id of [36, 55]) await favorites.toggle("mafatih", item(id));
  await expect.poll(onService).toEqual([55, 36]);
  goOffline();
  await favorites.toggle("mafatih", item(36));
  goOnline();
  listed = [item(55)];
  await favorites.sync("mafatih");
  listed = undefined;
  expect(await onService()).toEqual([55]);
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
