import { existsSync, readFileSync } from "node:fs";
import type { Context } from "hono";
import { answerWithPicture } from "../picture_answer";
import { Refusal } from "../refusal";
import type { StandIn } from "../stand_in";
import { homeIcons } from "./home_icons";

type Gradient = readonly [first: string, second: string];
/** Title, icon and link of an app. An icon with a path is a picture in colours of its own. */
type App = readonly [title: string, icon: string, link: string];

interface AppsSection {
  readonly name: string;
  readonly icon: string;
  readonly colors: Gradient;
  readonly apps: readonly App[];
}

const worship: AppsSection = {
  name: "قرآن و ادعیه",
  icon: "quran",
  colors: ["#1DADE1", "#0FD9B2"],
  apps: [
    ["قرآن کریم", "quran", "islamic/quran"],
    ["ادعیه و زیارات", "mosque", "islamic/prayer"],
    ["ویژهٔ امام زمان (عج)", "sunrise", "islamic/special_prayer"],
    ["مفاتیح‌الجنان", "key", "islamic/mafatih"],
    ["صحیفهٔ سجادیه", "scroll", "islamic/sahife"],
    ["نهج‌البلاغه", "feather", "islamic/nahjul"],
    ["اعمال روز", "sundial", "islamic/daily_prayer"],
    ["ذکرشمار", "beads", "islamic/zekr_counter"],
    ["دعاهای مشهور", "star", "islamic/famous_prayer"],
    ["اعمال و اذکار", "sundial", "islamic/activity_prayer"],
    ["ختم جمعی قرآن", "quran", "islamic/conclude_quran"],
  ],
};

const tools: AppsSection = {
  name: "ابزارهای روزانه",
  icon: "compass",
  colors: ["#8399FE", "#7F4CFF"],
  apps: [
    ["تقویم", "calendar", "tools/calendar"],
    ["اوقات شرعی", "sunrise", "tools/calendar"],
    ["تنظیمات اذان", "mosque", "islamic/adhan_settings"],
    ["قبله‌نما", "compass", "tools/qibla_compass"],
    ["یادداشت‌ها", "note", "tools/notes_and_reminders"],
    ["تبدیل تاریخ", "exchange", "tools/date_conversion"],
    ["فاصلهٔ دو تاریخ", "hourglass", "tools/calculate_between_dates"],
    ["رفتن به تاریخ", "calendar", "tools/tools/go_to_dateTime"],
    ["ارتباط با ما", "support", "tools/contact_us"],
    ["حمایت مالی", "heart", "tools/financial_support"],
  ],
};

const media: AppsSection = {
  name: "ببینید و بشنوید",
  icon: "play",
  colors: ["#FF9A62", "#F34076"],
  apps: [
    ["پادکست", "microphone", "media/podcast"],
    ["کلیپ", "play", "media/clip"],
    ["نقش‌ها", "pictures/96/96/mosaic", "media/pictures"],
    ["تشکل‌ها", "megaphone", "tools/organization"],
    ["مهر مهدوی", "heart", "islamic/mehr_mahdavi"],
  ],
};

const school: AppsSection = {
  name: "مدرسهٔ مهدوی",
  icon: "cap",
  colors: ["#1DC2BE", "#2A8BE0"],
  apps: [
    ["دوره‌ها", "cap", "school/course"],
    ["کتابخانه", "books", "school/library"],
    ["مسابقات", "trophy", "school/competitions"],
    ["پرسش و پاسخ", "question", "school/doubts"],
    ["ایده‌ها", "lamp", "school/ideas"],
    ["دیکشنری", "dictionary", "islamic/dictionary"],
    ["مقالات", "article", "school/articles"],
    ["سوره‌ها در یک نگاه", "quran", "school/maaref"],
    ["برگه‌های چاپی", "scroll", "school/file"],
    ["چلهٔ ترک گناه", "sprout", "islamic/abstinence"],
  ],
};

const children: AppsSection = {
  name: "دنیای کودکان",
  icon: "balloon",
  colors: ["#FFB52E", "#FF7A59"],
  apps: [
    ["بازی", "shapes", "childish/game"],
    ["نقاشی", "brush", "childish/clip_and_drawing"],
  ],
};

const appsSections = [worship, tools, media, school, children];
const apps = appsSections.flatMap(({ colors, apps }) => apps.map((app) => ({ app, colors })));

const idOf = (title: string): number => apps.findIndex(({ app }) => app[0] === title) + 1;

/** Pinned for everyone. The first one cannot be taken away. */
const operatorPins = ["قرآن کریم", "تقویم", "ادعیه و زیارات", "ذکرشمار"].map(idOf);
const mostPins = 8;

export function addHomeRoutes(service: StandIn): void {
  addPictureRoutes(service);
  addSectionRoutes(service);
  addPinRoutes(service);
}

function addPictureRoutes(service: StandIn): void {
  service.get("stand-in/icons/:color/:file", ({ req }) => {
    const [back, front] = homeIcons[req.param("file")!.replace(/\.svg$/, "")] ?? [];
    if (!front) throw new Refusal(404, "پیدا نشد.");
    const color = /^[0-9a-f]{6}$/i.test(req.param("color")!) ? req.param("color") : "000000";
    return answerWithPicture(
      `<svg xmlns="http://www.w3.org/2000/svg" width="48" height="48" viewBox="0 0 24 24" fill="#${color}"><g opacity=".4">${back}</g>${front}</svg>`,
    );
  });
  service.get("stand-in/banners/:file{\\w+\\.webp}", ({ req }) => {
    const file = new URL(`../samples/banners/${req.param("file")}`, import.meta.url);
    if (!existsSync(file)) throw new Refusal(404, "پیدا نشد.");
    return answerWithPicture(readFileSync(file), "image/webp");
  });
}

function addSectionRoutes(service: StandIn): void {
  const banner = (context: Context, name: string, title: string) => ({
    id: idOf(title),
    image: addressOf(context, `banners/${name}.webp`),
    urlAddress: null,
    app: appRecord(context, idOf(title)),
  });
  const appsSection = (context: Context, { name, icon, colors, apps }: AppsSection) => ({
    id: appsSections.findIndex((section) => section.name === name) + 1,
    name,
    icon: addressOf(context, `icons/${colors[0].slice(1)}/${icon}.svg`),
    grad_color1: colors[0],
    grad_color2: colors[1],
    type: 0,
    apps: apps.map(([title]) => appRecord(context, idOf(title))),
  });

  service.get("homePage/sectionsApi/getSectoins", (context) => {
    if (context.req.query("is_absulote") === "true") {
      const banners = [
        banner(context, "morning", "اعمال روز"),
        banner(context, "reading", "قرآن کریم"),
        banner(context, "lanterns", "چلهٔ ترک گناه"),
      ];
      return [{ id: 20, name: null, icon: null, type: 1, banners }];
    }
    const offers = [
      banner(context, "library", "کتابخانه"),
      banner(context, "contest", "مسابقات"),
      banner(context, "courses", "دوره‌ها"),
    ];
    return [
      appsSection(context, worship),
      appsSection(context, tools),
      {
        id: 21,
        name: "پیشنهاد این هفته",
        icon: addressOf(context, "icons/FF9A62/star.svg"),
        type: 1,
        banners: offers,
      },
      appsSection(context, media),
      { id: 22, name: "تازه‌ها", icon: addressOf(context, "icons/8399FE/article.svg"), type: 2 },
      appsSection(context, school),
      {
        id: 23,
        name: null,
        icon: null,
        type: 1,
        banners: [banner(context, "night", "اوقات شرعی")],
      },
      appsSection(context, children),
    ];
  });
  service.get("homePage/appApi/getSectoinApps", (context) =>
    appsSections.map((section) => appsSection(context, section)),
  );
}

function addPinRoutes(service: StandIn): void {
  /** By the key of the account: the ids of the user's own pins, in their order. */
  const pins = new Map<string, readonly number[]>();
  const pinRecords = (context: Context, ids: readonly number[], members?: object) =>
    ids.map((id, place) => ({ weight: place + 1, app: appRecord(context, id), ...members }));

  service.get("homePage/adminPinApi/getOperatorPinApi", (context) =>
    pinRecords(context, operatorPins, { isAdminPinned: true }),
  );
  service.get("homePage/pinApi/getPins", (context) =>
    pinRecords(context, pins.get(service.requireAccount(context).key) ?? []),
  );
  service.post("homePage/pinApi/addPinApps", async (context) => {
    const { key } = service.requireAccount(context);
    const { id } = await context.req.json();
    const own = (pins.get(key) ?? []).filter((pinned) => pinned !== id);
    if (own.filter((pinned) => pinned !== operatorPins[0]).length >= mostPins) {
      throw new Refusal(422, "به محدودیت تعداد پین‌ها رسیدید.", 9857);
    }
    pins.set(key, [...own, readAppId(id)]);
  });
  service.delete("homePage/pinApi/deletePinApp", async (context) => {
    const { key } = service.requireAccount(context);
    const { app_id } = await context.req.json();
    pins.set(
      key,
      (pins.get(key) ?? []).filter((pinned) => pinned !== app_id),
    );
  });
  service.post("homePage/pinApi/addPins", async (context) => {
    const { key } = service.requireAccount(context);
    const { data } = await context.req.json<{ data: { app_id: number; weight: number }[] }>();
    const inOrder = [...data].sort((one, other) => one.weight - other.weight);
    pins.set(
      key,
      inOrder.map(({ app_id }) => readAppId(app_id)),
    );
  });
}

function readAppId(id: unknown): number {
  if (typeof id === "number" && apps[id - 1]) return id;
  throw new Refusal(422, "این برنامه پیدا نشد.", 1006);
}

function appRecord(context: Context, id: number): object {
  const { app, colors } = apps[id - 1]!;
  const [title, icon, link] = app;
  return {
    id,
    weight: id,
    customName: title,
    icon: addressOf(context, icon.includes("/") ? icon : `icons/${colors[0].slice(1)}/${icon}.svg`),
    darkModeIcon: null,
    pinIcon: null,
    grad_color1: colors[0],
    grad_color2: colors[1],
    path: `velmor://${link}`,
  };
}

const addressOf = (context: Context, path: string): string =>
  `${new URL(context.req.url).origin}/stand-in/${path}`;
