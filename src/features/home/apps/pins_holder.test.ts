import { setTimeout as wait } from "node:timers/promises";
import { expect, it } from "vitest";
import { startSignedInTestSession } from "../../../../service/start_test_session";
import { HomeRepository } from "../home_repository";
import type { HomeApp } from "../records/home_app";
import { PinsHolder } from "./pins_holder";

async function openPins(answer?: (request: Request) => Response | Promise<Response> | undefined) {
  const session = await startSignedInTestSession({}, answer);
  const repository = new HomeRepository();
  const pins = new PinsHolder(repository);
  await pins.load();
  const apps = (await repository.fetchApps()).flatMap(({ items }) => items);
  const unpinned = apps.filter((app) => !pins.isPinned(app));
  return { ...session, repository, pins, unpinned };
}

it("pins and unpins an app, also for the next start", async () => {
  const { repository, pins, unpinned } = await openPins();
  const app = unpinned[0]!;
  expect(await pins.toggle(app)).toEqual({ pinned: true });
  expect(repository.readStoredPins().at(-1)).toMatchObject({ id: app.id, byOperator: false });
  expect(await pins.toggle(app)).toEqual({ pinned: false });
  expect(pins.isPinned(app)).toBe(false);
});

it("keeps the pins for everyone when the user pins his first ones", async () => {
  const { repository, pins, unpinned } = await openPins();
  await Promise.all(unpinned.slice(0, 2).map((app) => pins.toggle(app)));
  const ids = pins.state.pins.map(({ id }) => id);
  expect(ids.length).toBe(6);
  expect((await repository.fetchPins()).map(({ id }) => id)).toEqual(ids);
});

it("adds to the list that the user has begun on another phone meanwhile", async () => {
  const { repository, pins, unpinned } = await openPins();
  const [theirs, mine] = unpinned;
  await repository.savePins([...pins.state.pins.slice(0, 2), { ...theirs!, byOperator: false }]);
  expect(await pins.toggle(theirs!)).toEqual({ pinned: true });
  expect(await pins.toggle(mine!)).toEqual({ pinned: true });
  const ids = (await repository.fetchPins()).map(({ id }) => id);
  expect(ids.slice(2)).toEqual([theirs!.id, mine!.id]);
  expect(pins.state.pins.map(({ id }) => id)).toEqual(ids);
});

it("keeps an app that is pinned while another window begins the user's list", async () => {
  let delay = 200;
  const { service, repository, pins, unpinned } = await openPins((request) => {
    if (!request.url.includes("/addPins/")) return undefined;
    const saved = wait(delay).then(() => service.fetch(request));
    delay = 0;
    return saved;
  });
  const other = new PinsHolder(repository);
  await other.load();
  await Promise.all([other.beginOwnList(), pins.toggle(unpinned[0]!)]);
  expect((await repository.fetchPins()).at(-1)).toMatchObject({ id: unpinned[0]!.id });
});

it("sends a double tap once", async () => {
  const { requests, pins, unpinned } = await openPins();
  await pins.beginOwnList();
  requests.length = 0;
  const taps = [pins.toggle(unpinned[0]!), pins.toggle(unpinned[0]!)];
  expect(await Promise.all(taps)).toEqual([{ pinned: true }, undefined]);
  expect(requests.length).toBe(1);
});

it("takes eight apps besides the operator's first, here and at the service", async () => {
  const { requests, pins, unpinned } = await openPins();
  const [ninth, ...others] = unpinned.slice(0, 6) as [HomeApp, ...HomeApp[]];
  for (const app of others) await pins.toggle(app);
  expect(pins.state.pins.length).toBe(9);
  requests.length = 0;
  const refused = { pinned: false, failure: "بیشتر از 8 برنامه نمی‌توانید پین کنید." };
  expect(await pins.toggle(ninth)).toEqual(refused);
  expect(requests.length).toBe(0);

  // Another device has pinned the others.
  pins.show(pins.state.pins.slice(0, 5));
  expect(await pins.toggle(ninth)).toEqual(refused);
});

it("goes on after a request that failed, with the pins as they were", async () => {
  let fails = true;
  const { pins, unpinned } = await openPins((request) =>
    request.method === "DELETE" && fails ? Response.error() : undefined,
  );
  await pins.toggle(unpinned[0]!);
  expect(await pins.toggle(unpinned[0]!)).toEqual({ pinned: true, failure: expect.any(String) });
  expect(pins.isPinned(unpinned[0]!)).toBe(true);
  fails = false;
  expect(await pins.toggle(unpinned[0]!)).toEqual({ pinned: false });
});

it("does not let a late answer undo what the user did meanwhile", async () => {
  const { pins, unpinned } = await openPins();
  const loading = pins.load();
  pins.show([]);
  await loading;
  await pins.toggle(unpinned[0]!);
  expect(pins.state.pins.map(({ id }) => id)).toEqual([unpinned[0]!.id]);
});

it("keeps the pins for everyone also when the user is faster than the network", async () => {
  const { repository, pins, unpinned } = await openPins();
  const loading = pins.load();
  await pins.toggle(unpinned[0]!);
  await loading;
  expect((await repository.fetchPins()).length).toBe(5);
});

it("keeps the pins for everyone also when they could not be read before", async () => {
  let fails = false;
  const { repository, pins, unpinned } = await openPins((request) =>
    fails && request.url.includes("/getPins/") ? Response.error() : undefined,
  );
  fails = true;
  await expect(pins.load()).rejects.toThrow();
  fails = false;
  expect(await pins.toggle(unpinned[0]!)).toEqual({ pinned: true });
  expect((await repository.fetchPins()).length).toBe(5);
});
