import { afterEach, expect, it } from "vitest";
import { startSignedInTestSession, startTestSession } from "../../../../service/start_test_session";
import type { ItemRef } from "../item_ref";
import { MarkHolder, markChanges } from "./mark_holder";

const content: ItemRef = { kind: "content", id: 12 };
const holders: MarkHolder[] = [];
const hold = (...values: ConstructorParameters<typeof MarkHolder>) => {
  const holder = new MarkHolder(...values);
  holders.push(holder);
  return holder;
};
afterEach(() => {
  for (const holder of holders.splice(0)) holder.close();
});

it.each(["like", "bookmark"] as const)("keeps a %s at the service and takes it away again", async (mark) => {
  await startSignedInTestSession();
  const holder = hold(mark, content);
  await holder.load();
  expect(holder.state).toEqual({ isSet: false, isWorking: false });
  expect(await holder.toggle()).toBeUndefined();

  const later = hold(mark, content);
  const ofAnother = hold(mark, { kind: "idea", id: 12 });
  await Promise.all([later.load(), ofAnother.load()]);
  expect([later.state.isSet, ofAnother.state.isSet]).toEqual([true, false]);
  await later.toggle();
  // The first page still lies under the second one.
  expect([later.state.isSet, holder.state.isSet]).toEqual([false, false]);
  expect(markChanges.value).toMatchObject({ mark, item: content, isSet: false });
});

it.each([
  [{ kind: "content", id: 512 }, 3, "getFavorite", { content_id: 512, contentType_id: 3 }],
  [{ kind: "dic", id: 40 }, undefined, "getFavorite", { dic_id: 40, contentType_id: 1 }],
  [{ kind: "quranPage", id: 7 }, undefined, "getFavorite/", { quranPage_id: 7, contentType_id: null }],
] as const)("bookmarks %o as the service expects it", async (item, contentKindId, find, body) => {
  const { requests } = await startSignedInTestSession();
  await hold("bookmark", item).toggle(contentKindId);
  expect(requests[0]!.url).toContain(`/v1/favorite/favoriteApi/${find}?`);
  expect(await requests.at(-1)!.json()).toEqual(body);
});

it("does what the button shows, though the answer about the mark is still out", async () => {
  const { requests } = await startSignedInTestSession();
  await hold("like", content).toggle();
  const holder = hold("like", content);
  requests.length = 0;
  // It looks as if there were none. There is one, so that nothing is left to do.
  await Promise.all([holder.load(), holder.toggle(), holder.toggle()]);
  expect(holder.state).toEqual({ isSet: true, isWorking: false });
  expect(requests.map(({ method }) => method)).toEqual(["GET"]);
});

it("stays as it was and says why when the service refuses", async () => {
  let isDown = false;
  await startSignedInTestSession({}, () => (isDown ? new Response(null, { status: 500 }) : undefined));
  const holder = hold("bookmark", content);
  await holder.toggle();
  isDown = true;
  expect(await holder.toggle()).toMatchObject({ statusCode: 500 });
  expect(holder.state).toEqual({ isSet: true, isWorking: false });
});

it("finds out at the next tap that the service has taken the mark away, though the word of it got lost", async () => {
  let isLost = false;
  const { client } = await startSignedInTestSession({}, (request) => {
    if (!isLost) return undefined;
    isLost = false;
    return request
      .text()
      .then((body) => client.fetchAnswer("DELETE", request.url, body))
      .then(() => Promise.reject(new TypeError("No answer")));
  });
  const holder = hold("like", content);
  await holder.toggle();
  isLost = true;
  expect(await holder.toggle()).toBeDefined();
  expect(holder.state.isSet).toBe(true);
  expect(await holder.toggle()).toBeUndefined();
  expect(holder.state.isSet).toBe(false);
  expect(markChanges.value).toMatchObject({ item: content, isSet: false });
});

it("asks nothing for somebody without an account", async () => {
  const { requests } = await startTestSession();
  await hold("like", content).load();
  expect(requests).toEqual([]);
});

it("tells of an organisation's bookmark again once the service has it, for lists that ask there", async () => {
  const { requests } = await startSignedInTestSession();
  const sent: number[] = [];
  const stop = markChanges.subscribe(() => sent.push(requests.length));
  await hold("bookmark", { kind: "organization", id: 5 }, false).toggle();
  stop();
  expect(sent).toEqual([0, 1]);
});

it("marks a post of an organisation by the post's own number", async () => {
  const { requests } = await startSignedInTestSession();
  const post: ItemRef = { kind: "organization", id: 5 };
  const holder = hold("like", post, false);
  await holder.toggle();
  await holder.toggle();
  expect(await Promise.all(requests.map((request) => request.json()))).toEqual([
    { organization_id: 5 },
    { organization_id: 5 },
  ]);
  expect(holder.state.isSet).toBe(false);
});
