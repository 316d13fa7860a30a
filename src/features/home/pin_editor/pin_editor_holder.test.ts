import { expect, it } from "vitest";
import { startSignedInTestSession } from "../../../../service/start_test_session";
import { PinsHolder } from "../apps/pins_holder";
import { HomeRepository } from "../home_repository";
import { PinEditorHolder } from "./pin_editor_holder";

const titles = ({ pins }: PinEditorHolder) => pins.state.pins.map(({ title }) => title);
const savedTitles = async () => (await new HomeRepository().fetchPins()).map(({ title }) => title);

it("begins with the pins for everyone as the user's own", async () => {
  const { requests } = await startSignedInTestSession();
  const holder = new PinEditorHolder(new PinsHolder(new HomeRepository()));
  await holder.load();
  expect(holder.state.status).toBe("success");
  const save = requests.find(({ url }) => url.includes("addPins"));
  const data = holder.pins.state.pins.map(({ id }, place) => ({ app_id: id, weight: place + 1 }));
  expect(await save?.json()).toEqual({ data });
});

it("saves nothing over pins that it could not read", async () => {
  const { requests } = await startSignedInTestSession({}, ({ url }) =>
    url.includes("getPins") ? new Response(null, { status: 500 }) : undefined,
  );
  const holder = new PinEditorHolder(new PinsHolder(new HomeRepository()));
  await holder.load();
  expect(holder.state.status).toBe("error");
  expect(requests.filter(({ method }) => method !== "GET")).toEqual([]);
});

it("keeps the order of several quick moves, and the operator's first pin in front", async () => {
  await startSignedInTestSession();
  const holder = new PinEditorHolder(new PinsHolder(new HomeRepository()));
  await holder.load();
  const [first, second, third, fourth] = holder.pins.state.pins;
  await Promise.all([holder.move(fourth!, 0), holder.move(second!, 3)]);
  const order = [first, fourth, third, second].map((pin) => pin!.title);
  expect([titles(holder), await savedTitles()]).toEqual([order, order]);
});

it("keeps an app that is being pinned while another one moves", async () => {
  let moving: Promise<unknown> | undefined;
  await startSignedInTestSession({}, ({ url }) => {
    if (url.includes("addPinApps")) moving = holder.move(pins.state.pins[1]!, 3);
    return undefined;
  });
  const pins = new PinsHolder(new HomeRepository());
  const holder = new PinEditorHolder(pins);
  await holder.load();
  const apps = (await new HomeRepository().fetchApps()).flatMap(({ items }) => items);
  await pins.toggle(apps.find((app) => !pins.isPinned(app))!);
  await moving;
  expect(titles(holder)).toHaveLength(5);
  expect(await savedTitles()).toEqual(titles(holder));
});

it("puts the pins back when the service did not take their order", async () => {
  let fails = false;
  await startSignedInTestSession({}, ({ url }) =>
    fails && url.includes("addPins") ? new Response(null, { status: 500 }) : undefined,
  );
  const holder = new PinEditorHolder(new PinsHolder(new HomeRepository()));
  await holder.load();
  const before = titles(holder);
  fails = true;
  expect(await holder.move(holder.pins.state.pins[1]!, 3)).toEqual(expect.any(String));
  expect(titles(holder)).toEqual(before);
});
