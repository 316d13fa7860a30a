import type { Context } from "hono";
import { Refusal } from "../refusal";
import { contents, portals, type SampleCategory, type SampleContent } from "../samples/contents";
import type { StandIn } from "../stand_in";

const types = [
  { id: 2, name: "ویدئو" },
  { id: 3, name: "صوت" },
  { id: 4, name: "عکس" },
  { id: 5, name: "متن" },
  { id: 6, name: "فایل" },
];

/** By portal, the names of the groups with those of their items, which are the tags of the contents. */
const filterNames: Readonly<Record<number, Readonly<Record<string, readonly string[]>>>> = {
  6: { موضوع: ["آسمان", "بناها", "هنر و حساب", "خانه و سرزمین"] },
  18: { "محل نزول": ["مکه", "مدینه"], "شمار آیه‌ها": ["کمتر از ۵۰", "۵۰ تا ۱۰۰", "بیش از ۱۰۰"] },
  9: { شکل: ["ستاره", "نما"], رنگ: [] },
  16: {},
};

const filterSets = portals
  .filter(({ id }) => filterNames[id])
  .map(({ id, name }) => ({
    id,
    name,
    project: "1",
    filters: Object.entries(filterNames[id]!).map(([group, items], place) => {
      const filter_id = id * 10 + place;
      return {
        id: filter_id,
        name: group,
        weight: place + 1,
        filterItems: items.map((item, index) => ({ id: filter_id * 10 + index, name: item, filter_id })),
      };
    }),
  }));

/** The tag that a filter's item stands for, with the portal in which it does. */
const tags = new Map(
  filterSets.flatMap((set) =>
    set.filters.flatMap(({ filterItems }) =>
      filterItems.map(({ id, name }) => [String(id), { portal: set.id, name }] as const),
    ),
  ),
);

const pageSize = 30;

/** The home page has a portal of its own: what the editors put forward. */
const homePortal = 21;

export function addContentRoutes(service: StandIn): void {
  const summary = (context: Context, { id, title, type, cover, isChosen }: SampleContent) => ({
    id,
    title,
    coverImage: service.addressOf(context, cover),
    thumbnail: service.addressOf(context, cover),
    description: null,
    chosen: isChosen,
    contentType_id: { id: type },
  });

  service.get("content/contentApi/getContents", (context) => {
    const found = findContents(context);
    const page = takePage(context, found);
    return { count: found.length, contents: page.map((content) => summary(context, content)) };
  });
  service.get("content/contentApi/getMostVisitedContents", (context) => {
    const found = findContents(context).toSorted((one, other) => other.views - one.views);
    return takePage(context, found).map((content) => summary(context, content));
  });
  service.get("content/contentApi/getContent", (context) => {
    const content = contents.find(({ id }) => id === Number(context.req.query("id")));
    if (!content) throw new Refusal(404, "این محتوا پیدا نشد.");
    const withAddress = (file: object) =>
      Object.fromEntries(
        Object.entries(file).map(([key, value]) => [
          key,
          key.startsWith("path") ? service.addressOf(context, value) : value,
        ]),
      );
    return {
      ...summary(context, content),
      category: [nameCategory(content)],
      items: content.blocks.map((block) =>
        Array.isArray(block.items) ? { ...block, items: block.items.map(withAddress) } : block,
      ),
    };
  });
  service.get("content/contentApi/getCountContents", (context) => ({ count: findContents(context).length }));
  service.get("content/contentApi/getFavoritesContents", (context) => {
    const ids = service.bookmarks.itemsOf(service.requireAccount(context), "content_id");
    const type = Number(context.req.query("contentType_id"));
    const marked = ids.flatMap((id) => contents.find((one) => one.id === id && one.type === type) ?? []);
    return [...new Set(marked.map(({ category }) => category))].map((category) => {
      const group = marked.filter((content) => content.category === category);
      return {
        category: nameCategory(group[0]!),
        contents: group.map((content) => summary(context, content)),
      };
    });
  });

  service.get("filter/filterApi/getFilters", () => filterSets);
  service.get("filter/filterApi/getContentNumbers", (context) => findContents(context).length);

  service.get("category/contentTypeApi/getContentTypes", () => ({ data: types }));
  service.get("portal/portalApi/getPortals", () => portals.map(({ id, name }) => ({ id, name })));
  service.get("category/categoryApi/getContentCategories", ({ req }) => {
    const type = Number(req.query("contentType_id"));
    const categories = writeCategories(portals, (content) => !type || content.type === type);
    return categories.filter(({ isChosen }) => isChosen || req.query("isChosen") !== "true");
  });
  service.get("category/categoryPortalApi/getCategoriesPortal", ({ req }) => {
    const portal = portals.find(({ id }) => id === Number(req.query("portal_id")));
    const text = req.query("queryString") ?? "";
    const categories = writeCategories(portal?.children ?? [], () => true);
    return { data: categories.filter(({ name }) => name.includes(text)) };
  });
}

function nameCategory({ path }: SampleContent): object {
  const { id, name } = path.at(-1)!;
  return { id, name };
}

/** Those that the editors don't put forward. */
const unchosenPortals: readonly number[] = [9, 33];

interface CategoryRecord {
  readonly id: number;
  readonly name: string;
  readonly weight: number;
  readonly isChosen: boolean;
  readonly child?: readonly CategoryRecord[];
}

/** The categories in which there is something. */
function writeCategories(
  categories: readonly SampleCategory[],
  counts: (content: SampleContent) => boolean,
): CategoryRecord[] {
  return categories
    .filter((category) => contents.some((content) => content.path.includes(category) && counts(content)))
    .map(({ id, name, children }, place) => ({
      id,
      name,
      weight: place + 1,
      isChosen: !unchosenPortals.includes(id),
      ...(children.length > 0 && { child: writeCategories(children, counts) }),
    }));
}

/** The search spells one of the parameters in a way of its own. */
function findContents({ req }: Context): readonly SampleContent[] {
  const numbers = (...keys: string[]) => keys.flatMap((key) => req.queries(key) ?? []).map(Number);
  const typeIds = numbers("contentType_id");
  const places = [numbers("portal_id", "potal_id"), numbers("category_id"), numbers("categoryPortal_id")];
  const wanted = ["filterItem_ids", "filterItems"].flatMap((key) => req.queries(key) ?? []);
  const text = req.query("queryString")?.trim() ?? "";
  const tagNames = req.queries("tagName") ?? [];
  return contents.filter(
    (one) =>
      one.title.includes(text) &&
      (typeIds.length === 0 || typeIds.includes(one.type)) &&
      places.every(
        (ids) =>
          ids.length === 0 ||
          one.path.some(({ id }) => ids.includes(id)) ||
          (one.isChosen && ids.includes(homePortal)),
      ) &&
      (wanted.length === 0 || wanted.some((item) => hasTag(one, item))) &&
      (tagNames.length === 0 || tagNames.some((name) => one.tags?.includes(name))) &&
      (req.query("isChosenGeneral") !== "true" || one.isChosen),
  );
}

function hasTag(content: SampleContent, filterItem: string): boolean {
  const tag = tags.get(filterItem);
  return tag !== undefined && content.path[0]!.id === tag.portal && !!content.tags?.includes(tag.name);
}

/** What follows the content "lastId", or a page; they count from 1, and 0 is the first as well. */
function takePage({ req }: Context, found: readonly SampleContent[]): readonly SampleContent[] {
  const count = Number(req.query("count") ?? pageSize);
  const lastId = req.query("lastId");
  const start = lastId
    ? found.findIndex(({ id }) => id === Number(lastId)) + 1
    : (Math.max(Number(req.query("page") ?? 1), 1) - 1) * count;
  return found.slice(start, start + count);
}
