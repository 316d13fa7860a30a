import type { Context } from "hono";
import { answerWithPicture } from "../picture_answer";
import { Refusal } from "../refusal";
import type { StandIn } from "../stand_in";
import { writeContentItems } from "./content_items";
import { drawContentPicture, pictureCount } from "./content_pictures";

export interface Content {
  readonly id: number;
  readonly title: string;
  readonly type: number;
  readonly portal: number;
  readonly category: number;
  readonly filterItems: readonly number[];
  /** Put forward by the editors. */
  readonly isChosen: boolean;
  readonly views: number;
}

const topics = [
  "انتظار در زندگی روزمره",
  "آداب زیارت",
  "یاران وفادار",
  "امید در روزهای سخت",
  "خانواده منتظر",
  "جوانان و مسئولیت",
  "تاریخ عصر غیبت",
  "نیمه شعبان",
  "جمعه‌های انتظار",
  "مسجد جمکران",
  "مسجد سهله",
  "اخلاق در فضای مجازی",
  "صبر و استقامت",
  "دوستی با قرآن",
  "نماز اول وقت",
  "صله رحم",
  "احترام به پدر و مادر",
  "خدمت به همسایه",
  "شکرگزاری",
  "مطالعه و خودسازی",
  "محاسبه نفس",
  "آشنایی با دعای عهد",
  "آشنایی با دعای ندبه",
  "آشنایی با زیارت آل یاسین",
  "پاسخ به پرسش‌های کودکان",
  "هنر گفت‌وگو",
];

const types = [
  { id: 2, name: "ویدئو", titleOf: (topic: string) => `${topic}؛ گفت‌وگوی کوتاه` },
  { id: 3, name: "صوت", titleOf: (topic: string) => `پادکست ${topic}` },
  { id: 4, name: "عکس", titleOf: (topic: string) => `عکس‌های ${topic}` },
  { id: 5, name: "متن", titleOf: (topic: string) => topic },
  { id: 6, name: "فایل", titleOf: (topic: string) => `جزوه ${topic}` },
];

const portals = [
  { id: 21, name: "مجله ولمور" },
  { id: 22, name: "خانه و خانواده" },
  { id: 23, name: "مدرسه مهدویت" },
  { id: 24, name: "کودک و نوجوان" },
];

/** For each portal, the names of its groups with those of their items. */
const filterNames: readonly Readonly<Record<string, readonly string[]>>[] = [
  { موضوع: ["انتظار", "زیارت", "تاریخ", "اخلاق"], مخاطب: ["عمومی", "پژوهشگران"] },
  { موضوع: ["همسران", "تربیت فرزند"], "زمان مطالعه": ["کوتاه", "متوسط", "بلند"] },
  { سطح: ["مقدماتی", "پیشرفته"], استاد: [] },
  {},
];

const filterSets = portals.map((portal, place) => ({
  ...portal,
  project: "1",
  filters: Object.entries(filterNames[place]!).map(([name, items], group) => {
    const id = (place + 1) * 10 + group;
    const filterItems = items.map((item, index) => ({ id: id * 10 + index, name: item, filter_id: id }));
    return { id, name, weight: group + 1, filterItems };
  }),
}));

/** The newest first, each topic once in every type. */
const contents: readonly Content[] = Array.from({ length: topics.length * types.length }, (_, place) => {
  const type = types[place % types.length]!;
  const portal = portals[place % portals.length]!;
  const groups = filterSets.find(({ id }) => id === portal.id)!.filters;
  return {
    id: 5000 - place,
    title: type.titleOf(topics[place % topics.length]!),
    type: type.id,
    portal: portal.id,
    category: (place % 6) + 1,
    filterItems: groups.flatMap(({ filterItems }) =>
      filterItems.length > 0
        ? [filterItems[Math.floor(place / portals.length) % filterItems.length]!.id]
        : [],
    ),
    isChosen: place % 19 === 8,
    views: (place * 37) % 1000,
  };
});

const pageSize = 30;

export function addContentRoutes(service: StandIn): void {
  service.get("stand-in/contents/:number", ({ req }) => {
    return answerWithPicture(drawContentPicture(Math.abs(Number(req.param("number"))) % pictureCount || 0));
  });

  service.get("content/contentApi/getContents", (context) => {
    const found = findContents(context);
    return {
      count: found.length,
      contents: takePage(context, found).map((one) => writeContent(context, one)),
    };
  });
  service.get("content/contentApi/getMostVisitedContents", (context) => {
    const found = findContents(context).toSorted((one, other) => other.views - one.views);
    return takePage(context, found).map((one) => writeContent(context, one));
  });
  service.get("content/contentApi/getContent", (context) => {
    const content = contents.find(({ id }) => id === Number(context.req.query("id")));
    if (!content) throw new Refusal(404, "این محتوا پیدا نشد.");
    return { ...writeContent(context, content), items: writeContentItems(service, context, content) };
  });
  service.get("content/contentApi/getCountContents", (context) => ({ count: findContents(context).length }));

  service.get("filter/filterApi/getFilters", () => filterSets);
  service.get("filter/filterApi/getContentNumbers", (context) => findContents(context).length);

  service.get("category/contentTypeApi/getContentTypes", () => ({
    data: types.map(({ id, name }) => ({ id, name })),
  }));
  service.get("portal/portalApi/getPortals", () => portals);
  service.get("category/categoryPortalApi/getCategoriesPortal", ({ req }) => {
    const portal_id = Number(req.query("portal_id"));
    const text = req.query("queryString") ?? "";
    const categories = ["تازه‌ها", "گفت‌وگو", "پرونده ویژه"].map((name, place) => {
      const id = portal_id * 10 + place;
      const child = [{ id: id * 10, name: `${name} در یک نگاه`, weight: 1, portal_id, parent_id: id }];
      return { id, name, weight: place + 1, portal_id, parent_id: null, child };
    });
    return { data: categories.filter(({ name }) => name.includes(text)) };
  });
}

/** The search spells one of the parameters in a way of its own. */
function findContents({ req }: Context): readonly Content[] {
  const numbers = (...keys: string[]) => keys.flatMap((key) => req.queries(key) ?? []).map(Number);
  const portalIds = numbers("portal_id", "potal_id");
  const typeIds = numbers("contentType_id");
  const categoryIds = numbers("category_id");
  const items = numbers("filterItem_ids", "filterItems");
  const text = req.query("queryString")?.trim() ?? "";
  const allows = (ids: readonly number[], id: number) => ids.length === 0 || ids.includes(id);
  return contents.filter(
    (one) =>
      one.title.includes(text) &&
      allows(portalIds, one.portal) &&
      allows(typeIds, one.type) &&
      allows(categoryIds, one.category) &&
      (items.length === 0 || one.filterItems.some((item) => items.includes(item))) &&
      (req.query("isChosenGeneral") !== "true" || one.isChosen),
  );
}

/** What follows the content "lastId", or a page; they count from 1, and 0 is the first as well. */
function takePage({ req }: Context, found: readonly Content[]): readonly Content[] {
  const count = Number(req.query("count") ?? pageSize);
  const lastId = req.query("lastId");
  const start = lastId
    ? found.findIndex(({ id }) => id === Number(lastId)) + 1
    : (Math.max(Number(req.query("page") ?? 1), 1) - 1) * count;
  return found.slice(start, start + count);
}

function writeContent({ req }: Context, { id, title, type, isChosen }: Content): object {
  const picture = `${new URL(req.url).origin}/stand-in/contents/${id}`;
  return {
    id,
    title,
    coverImage: picture,
    thumbnail: picture,
    description: null,
    chosen: isChosen,
    contentType_id: { id: type },
  };
}
