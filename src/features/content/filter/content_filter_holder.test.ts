import { expect, it, vi } from "vitest";
import { startTestSession } from "../../../../service/start_test_session";
import { ContentRepository } from "../content_repository";
import { ContentFilterHolder } from "./content_filter_holder";

it("reads the filters without groups that hold nothing", async () => {
  const { requests } = await startTestSession();
  const sets = await new ContentRepository().readFilterSets();
  expect(new URL(requests[0]!.url).search).toBe("?project=1");
  expect(sets.map(({ groups }) => groups.map(({ name }) => name))).toEqual([
    ["موضوع"],
    ["محل نزول", "شمار آیه‌ها"],
    ["شکل"],
    [],
  ]);
});

it("counts what the last choice lets through", async () => {
  const answers: ((count: number) => void)[] = [];
  const { requests } = await startTestSession(
    {},
    () => new Promise((resolve) => answers.push((data) => resolve(Response.json({ data })))),
  );
  const holder = new ContentFilterHolder();
  void holder.toggle(3);
  void holder.toggle(7);
  await vi.waitFor(() => expect(answers).toHaveLength(2));
  expect(new URL(requests[1]!.url).search).toBe("?filterItem_ids=3&filterItem_ids=7");
  answers[1]!(12);
  answers[0]!(99);
  await vi.waitFor(() => expect(holder.state.count).toEqual({ status: "success", data: 12 }));

  void holder.toggle(7);
  await holder.clear();
  expect(holder.state).toEqual({ itemIds: [], count: { status: "initial" } });
});
