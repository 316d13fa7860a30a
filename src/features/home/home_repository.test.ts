import { describe, expect, it, vi } from "vitest";
import { startSignedInTestSession, startTestSession } from "../../../service/start_test_session";
import { HomeRepository } from "./home_repository";

/** Answers for the ends of paths, in place of the stand-in's; null fails. */
const answers = (data: Record<string, unknown>) => (request: Request) => {
  const end = Object.keys(data).find((path) => request.url.includes(path));
  if (end === undefined) return undefined;
  return data[end] === null ? new Response(null, { status: 500 }) : Response.json({ data: data[end] });
};

const pin = (id: number, weight: number) => ({ weight, app: { id, customName: `app ${id}` } });

describe("the page", () => {
  const apps = [
    { id: 1, weight: 2 },
    { id: 2, weight: 1 },
  ];
  const sections = [
    { id: 1, type: 0, apps: [] },
    { id: 4, type: 3, apps },
    { id: 2, type: 2 },
    { id: 3, type: 0, apps, grad_color1: "#111111", grad_color2: "#222222" },
  ];
  const contents = { content: [{ id: 5, title: "تازه", coverImage: "https://a.example/a.png" }] };

  it("holds what the service sends, without empty sections and those of a later build, and is there again at the next start", async () => {
    await startTestSession({}, answers({ "is_absulote=false": sections, getContents: contents }));
    const page = await new HomeRepository().fetchPage();
    expect(page.slider.length).toBeGreaterThan(0);
    expect(page.sections).toMatchObject([
      { kind: "contents", items: [{ id: 5, image: "https://a.example/a.png" }] },
      { kind: "apps", items: [{ id: 2, colors: ["#111111", "#222222"] }, { id: 1 }] },
    ]);
    expect(new HomeRepository().readStoredPage()).toEqual(page);
  });

  it("keeps the slider and the contents that it cannot read anew", async () => {
    const data: Record<string, unknown> = {};
    await startTestSession({}, (request) => answers(data)(request));
    const repository = new HomeRepository();
    const before = await repository.fetchPage();
    Object.assign(data, { "is_absulote=true": null, getContents: null });
    expect(await repository.fetchPage()).toEqual(before);
  });

  it("fails on an answer without sections, and keeps the copy that it has", async () => {
    const data: Record<string, unknown> = {};
    await startTestSession({}, (request) => answers(data)(request));
    const repository = new HomeRepository();
    const before = await repository.fetchPage();
    data["is_absulote=false"] = undefined;
    await expect(repository.fetchPage()).rejects.toThrow("no sections");
    expect(repository.readStoredPage()).toEqual(before);
  });

  it("takes an empty page for one, but keeps the copy for a start without a network", async () => {
    const data: Record<string, unknown> = {};
    await startTestSession({}, (request) => answers(data)(request));
    const repository = new HomeRepository();
    const before = await repository.fetchPage();
    Object.assign(data, { getSectoins: [], getContents: { contents: [] } });
    expect(await repository.fetchPage()).toEqual({ slider: [], sections: [] });
    expect(repository.readStoredPage()).toEqual(before);
  });

  it("opens without a slider that has been taken down", async () => {
    const data: Record<string, unknown> = {};
    await startTestSession({}, (request) => answers(data)(request));
    const repository = new HomeRepository();
    const { sections } = await repository.fetchPage();
    data["is_absulote=true"] = [];
    await repository.fetchPage();
    expect(repository.readStoredPage()).toEqual({ slider: [], sections });
  });

  it("keeps no page that would hold up each start", async () => {
    const endless = [{ id: 1, type: 0, apps: [{ id: 1, title: "آ".repeat(3_000_000) }] }];
    await startTestSession({}, answers({ "is_absulote=false": endless }));
    const repository = new HomeRepository();
    await repository.fetchPage();
    expect(repository.readStoredPage()).toBeUndefined();
  });

  it("takes a copy that it cannot read for none", async () => {
    const stored = { sections_response_cache: "{", pinned_apps_response_cache: "[1]" };
    await startTestSession(stored);
    const repository = new HomeRepository();
    expect([repository.readStoredPage(), repository.readStoredPins()]).toEqual([undefined, []]);
    await repository.fetchPage();
    expect(repository.readStoredPage()).toBeDefined();
  });
});

describe("the pins", () => {
  const operators = [pin(7, 3), pin(8, 1)];

  it.each([
    { own: [], ids: [7, 8] },
    { own: [pin(2, 9), pin(7, 5), pin(3, 4)], ids: [7, 3, 2] },
  ])("are $ids, with the operator's first one in front", async ({ own, ids }) => {
    await startSignedInTestSession({}, answers({ getPins: own, getOperatorPinApi: operators }));
    const pins = await new HomeRepository().fetchPins();
    expect(pins.map(({ id }) => id)).toEqual(ids);
    expect(pins[0]).toMatchObject({ byOperator: true });
  });

  it("are unknown when the user's own cannot be read", async () => {
    await startSignedInTestSession({}, answers({ getPins: null, getOperatorPinApi: operators }));
    await expect(new HomeRepository().fetchPins()).rejects.toThrow();
  });

  it("come back from the copy as they were", async () => {
    await startTestSession();
    const repository = new HomeRepository();
    const pins = await repository.fetchPins();
    repository.storePins(pins);
    await vi.waitFor(() => expect(repository.readStoredPins()).toEqual(pins));
  });
});
