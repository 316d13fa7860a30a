import { beforeEach, expect, test } from "vitest";
import { openTestDatabases } from "../../../service/open_test_databases";
import { ideaCategories, sampleIdeas } from "../../../service/samples/ideas";
import { startTestSession } from "../../../service/start_test_session";
import { serviceRegistry } from "../../core/registry/service_registry";
import { SettingsStore } from "../../core/settings/settings_store";
import { DataSyncManager } from "../../core/sync/data_sync_manager";
import { deviceRecord } from "../../core/sync/device_record";
import { findNeighbour, listIdeaTopics, loadIdea } from "./data/idea_repository";
import { ideaSync } from "./data/idea_sync";
import { IdeaList } from "./list/idea_list";

const { signal } = new AbortController();
let requests: Request[];

beforeEach(async () => {
  ({ requests } = await startTestSession());
  serviceRegistry.registerInstanceIfAbsent(
    DataSyncManager,
    new DataSyncManager(serviceRegistry.get(SettingsStore), deviceRecord),
  );
  await openTestDatabases();
});

test("a phone without ideas lists the service's, and after a sync its own, whole, attachments too", async () => {
  const list = new IdeaList();
  await list.load();
  const fromService = list.state.items.map(({ title }) => title);
  await ideaSync.run();
  await list.load();
  expect(list.state.items.map(({ title }) => title)).toEqual(fromService);
  while (list.state.hasNext) await list.loadNext();
  expect(list.state.items.map(({ id }) => id)).toEqual(sampleIdeas.map(({ id }) => id).toReversed());

  requests.length = 0;
  const sample = sampleIdeas.find(({ path }) => path?.endsWith(".pdf"))!;
  expect(await loadIdea(sample.id, signal)).toMatchObject({
    title: sample.title,
    description: sample.description,
    category: sample.category.name,
    creator: { name: sample.creator.name },
    path: expect.stringMatching(`${sample.path}$`),
  });
  expect(requests).toEqual([]);
});

test("topics are there before the ideas, then know how many they have, and a list can keep to one of them", async () => {
  const names = ideaCategories.map(({ name }) => name);
  expect((await listIdeaTopics(signal)).map(({ name }) => name)).toEqual(names);
  await ideaSync.run();
  const topics = await listIdeaTopics(signal);
  expect(topics.map(({ name }) => name)).toEqual(names);
  const [topic] = topics;
  const list = new IdeaList({ categoryId: topic!.id });
  await list.load();
  expect(list.state.items).toHaveLength(topic!.ideaCount!);
  expect(new Set(list.state.items.map(({ category }) => category))).toEqual(new Set([topic!.name]));
});

test("a search reads the descriptions, also in Arabic letters", async () => {
  const list = new IdeaList({ words: "شربت داشته" });
  await list.load();
  expect(list.state.items.map(({ title }) => title)).toEqual(["جشن نیمه شعبان در کوچه‌ها"]);
  const typedInArabic = new IdeaList({ words: "مارپيچ پيوست را" });
  await typedInArabic.load();
  expect(typedInArabic.state.items).toHaveLength(1);
});

test("the chosen and the most viewed ideas come from the service", async () => {
  const list = new IdeaList({ categoryId: 2 }, "chosen");
  await list.load();
  list.sortBy("mostViewed");
  await expect.poll(() => list.state.status).toBe("success");
  const asked = requests.map(({ url }) => new URL(url)).map(({ pathname, search }) => [pathname, search]);
  expect(asked).toEqual([
    [expect.stringContaining("getIdeas"), "?category_id=2&isChosen=1"],
    [expect.stringContaining("mostVisitedIdeas"), "?category_id=2&isChosen=0"],
  ]);
});

test("an idea has neighbours, on a new phone too, up to the ends of the table", async () => {
  expect(await findNeighbour(5, "next")).toBe(6);
  expect(await findNeighbour(5, "previous")).toBe(4);
  expect(await findNeighbour(1, "previous")).toBeUndefined();
  expect(await findNeighbour(sampleIdeas.length, "next")).toBeUndefined();
});
