import { Refusal } from "../refusal";
import type { StandIn } from "../stand_in";

/** Likes and bookmarks of items of every kind. */
export function addMarkRoutes(service: StandIn): void {
  const apis = [
    { marks: service.likes, path: "like/likeApi", names: ["getLike", "addlike", "removeLike"] },
    {
      marks: service.bookmarks,
      path: "favorite/favoriteApi",
      names: ["getFavorite", "addFavorite", "disableFavorite"],
    },
  ] as const;

  for (const { marks, path, names } of apis) {
    const [find, add, remove] = names;
    service.get(`${path}/${find}`, (context) => {
      const { id, type } = context.req.query();
      const mark = marks.find(service.requireAccount(context), `${type}_id`, Number(id));
      return mark ? { _id: mark._id } : null;
    });
    service.post(`${path}/${add}`, async (context) => {
      const account = service.requireAccount(context);
      const [key, item] = readItem(await context.req.json<Body>());
      return { _id: marks.add(account, key, item)._id };
    });
    service.delete(`${path}/${remove}`, async (context) => {
      const account = service.requireAccount(context);
      const body = await context.req.json<Body>();
      const id = typeof body.id === "string" ? body.id : marks.find(account, ...readItem(body))?._id;
      marks.remove(account, id);
    });
  }
}

type Body = Readonly<Record<string, unknown>>;

/** The item that a request names, such as {"idea_id": 12}. */
function readItem(body: Body): [key: string, item: number] {
  for (const [key, value] of Object.entries(body)) {
    if (key.endsWith("_id") && key !== "contentType_id" && typeof value === "number") return [key, value];
  }
  throw new Refusal(422, "موردی مشخص نشده است.");
}
