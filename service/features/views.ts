/*
 * Counts opened items in memory and adds these counts to the views that sample contents start
 * with; other kinds start from 0.
 */
import { contents } from "../samples/contents";
import type { StandIn } from "../stand_in";

/** How often items of every kind were opened. */
export function addViewRoutes(service: StandIn): void {
  const added = new Map<string, number>();
  service.post("view/viewApi/addView", async ({ req }) => {
    const view = await req.json<Record<string, unknown>>();
    for (const [key, id] of Object.entries(view)) {
      // {"content_id": 5} is counted under "content_id 5", the same key that `getView` builds from
      // type "content" and id 5. Fields not ending in "_id" are ignored.
      const item = `${key} ${id}`;
      if (key.endsWith("_id")) added.set(item, (added.get(item) ?? 0) + 1);
    }
  });
  service.get("view/viewApi/getView", ({ req }) => {
    const { id, type } = req.query();
    const before = type === "content" ? contents.find((content) => content.id === Number(id))?.views : 0;
    return { count: (before ?? 0) + (added.get(`${type}_id ${id}`) ?? 0) };
  });
}
