import type { StandIn } from "../stand_in";

/** How often items of every kind were opened. */
export function addViewRoutes(service: StandIn): void {
  const added = new Map<string, number>();
  service.post("view/viewApi/addView", async ({ req }) => {
    const view = await req.json<Record<string, unknown>>();
    for (const [key, id] of Object.entries(view)) {
      const item = `${key} ${id}`;
      if (key.endsWith("_id")) added.set(item, (added.get(item) ?? 0) + 1);
    }
  });
  service.get("view/viewApi/getView", ({ req }) => {
    const { id, type } = req.query();
    return { count: ((Number(id) * 37) % 1000) + (added.get(`${type}_id ${id}`) ?? 0) };
  });
}
