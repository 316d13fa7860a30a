import type { Context } from "hono";
import { Refusal } from "../refusal";
import { organisations, postKinds, posts, type SamplePost } from "../samples/organisations";
import type { StandIn } from "../stand_in";

const pageSize = 15;

/** Organisations with their posts, their followers and what they tell them of. */
export function addOrganisationRoutes(service: StandIn): void {
  /** By user, the organisations that he follows, and the categories that he hears of. */
  const follows = new Map<string, Set<number>>();
  const subscriptions = new Map<string, readonly number[]>();
  const followsOf = (context: Context): Set<number> => {
    const { key } = service.requireAccount(context);
    const known = follows.get(key) ?? new Set();
    follows.set(key, known);
    return known;
  };
  const address = (context: Context, path: string | null) => path && service.addressOf(context, path);

  const summary = (
    context: Context,
    { id, name, bio, image, isVerified }: (typeof organisations)[number],
  ) => ({
    id,
    name,
    bio,
    image: address(context, image),
    verifiedBadge: isVerified,
  });
  const writePost = (context: Context, post: SamplePost) => ({
    id: post.id,
    title: post.title,
    coverImage: address(context, post.cover),
    chosen: true,
    isSlider: false,
    createdAt: { date: "1404-11-15", time: "10:30:00" },
    portal: summary(context, post.organisation),
    category: post.category ? [post.category] : [],
    contentType_id: { id: post.kind, name: kindNames[post.kind] },
    items: [
      {
        id: post.id,
        type: kindNames[post.kind],
        items: [
          {
            id: post.id,
            path: address(context, post.path),
            thumbnail: address(context, post.cover),
            description: post.description,
          },
        ],
      },
    ],
  });

  service.get("organizationsPortal/portalApi/getPortal", (context) => {
    const found = organisations.find(({ id }) => id === Number(context.req.query("id")));
    if (!found) throw new Refusal(404, "این تشکل پیدا نشد.");
    const followers = [...follows.values()].filter((followed) => followed.has(found.id)).length;
    return {
      ...summary(context, found),
      ...found.contact,
      backgroundImage: address(context, found.background),
      description: found.description,
      followers: found.followers + followers,
      categoryPortal_id: found.group,
      categories: found.categories,
    };
  });
  service.get("organizationsPortal/portalApi/getPortals", (context) => {
    const { queryString = "", categoryPortal_id: group, page = "1" } = context.req.query();
    const found = organisations.filter(
      (one) => one.name.includes(queryString.trim()) && (!group || one.group === Number(group)),
    );
    return found
      .slice((Number(page) - 1) * pageSize, Number(page) * pageSize)
      .map((one) => summary(context, one));
  });

  service.post("organizationsPortal/userPortalApi/toggleUserPortal", async (context) => {
    const followed = followsOf(context);
    const { portal_id, status } = await context.req.json<{ portal_id: number; status: 0 | 1 }>();
    if (status === 1) followed.add(portal_id);
    else followed.delete(portal_id);
  });
  service.post("organizationsPortal/userPortalApi/getMyPortalsMobile", async (context) => {
    const followed = followsOf(context);
    const { id: ids } = await context.req.json<{ id: number[] }>();
    return ids.map((id) => ({ id, hasFollowed: followed.has(id) }));
  });

  const subscriptionKey = (context: Context, id: unknown) => `${service.requireAccount(context).key} ${id}`;
  service.get("organizationsPortal/userPortalNotifApi/getMyPortalNotif", (context) => {
    const id = Number(context.req.query("portal_id"));
    const chosen = subscriptions.get(subscriptionKey(context, id)) ?? [];
    const categories = organisations.find((one) => one.id === id)?.categories ?? [];
    return categories
      .filter((category) => chosen.includes(category.id))
      .map((category) => ({ id: category.id, category }));
  });
  service.put("organizationsPortal/userPortalNotifApi/setUserPortalNotif", async (context) => {
    const { portal_id, category_ids } = await context.req.json<Record<string, unknown>>();
    subscriptions.set(subscriptionKey(context, portal_id), category_ids as number[]);
  });

  service.get("organizationsContent/widgetApi/getWidgets", (context) => {
    const own = posts.filter(
      ({ organisation }) => organisation.id === Number(context.req.query("portal_id")),
    );
    return (own[0]?.organisation.categories ?? []).map((category, place) => {
      const inCategory = own.filter((post) => post.category === category);
      const { id, cover, kind } = inCategory[0]!;
      return {
        id: category.id,
        weight: place + 1,
        title: category.name,
        content_ids: inCategory.map((post) => post.id),
        content: {
          id,
          coverImage: address(context, cover),
          contentType_id: { id: kind, name: kindNames[kind] },
        },
      };
    });
  });
  service.get("organizationsContent/contentApi/getContents", (context) => {
    const { req } = context;
    const numbers = (key: string) => (req.queries(key) ?? []).map(Number);
    const filters = [
      [[...numbers("portal_id"), ...numbers("portalId")], ({ organisation }: SamplePost) => organisation.id],
      [numbers("category_id"), ({ category }: SamplePost) => category?.id ?? 0],
      [numbers("contentType_id"), ({ kind }: SamplePost) => kind],
      [numbers("content_ids"), ({ id }: SamplePost) => id],
    ] as const;
    const found = posts.filter((post) =>
      filters.every(([wanted, read]) => wanted.length === 0 || wanted.includes(read(post))),
    );
    if (req.query("isSlider") === "true") return found.slice(0, 3).map((post) => writePost(context, post));
    const count = Number(req.query("count") ?? pageSize);
    const start = (Number(req.query("page") ?? 1) - 1) * count;
    return found.slice(start, start + count).map((post) => writePost(context, post));
  });
  service.get("organizationsContent/contentApi/getFavoritesContents", (context) => {
    const ids = service.bookmarks.itemsOf(service.requireAccount(context), "organization_id");
    const start = (Number(context.req.query("page") ?? 1) - 1) * pageSize;
    return ids
      .flatMap((id) => posts.find((post) => post.id === id) ?? [])
      .slice(start, start + pageSize)
      .map((post) => writePost(context, post));
  });
}

const kindNames = Object.fromEntries(Object.entries(postKinds).map(([name, kind]) => [kind, name]));
