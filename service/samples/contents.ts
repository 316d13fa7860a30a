import { type Article, articleGroups, articles } from "./articles";
import { articleDrawings, type DrawingName, groundCount } from "./drawings";
import type { SheetName } from "./sheets";
import { describeSura, suras } from "./suras";

const persian = (number: number): string => number.toLocaleString("fa", { useGrouping: false });

/** A part of the contents, and the categories in it. */
export interface SampleCategory {
  readonly id: number;
  readonly name: string;
  readonly children: readonly SampleCategory[];
}

const category = (id: number, name: string, ...children: SampleCategory[]) => ({ id, name, children });

/** In thirds, each with those juz in which a sura begins. */
const suraCategories = [1, 11, 21].map((first, place) => {
  const name = `جزء ${persian(first)} تا ${persian(first + 9)}`;
  const juz = [...new Set(suras.map((sura) => sura.juz.first))].filter(
    (one) => one >= first && one < first + 10,
  );
  return category(181 + place, name, ...juz.map((one) => category(1800 + one, `جزء ${persian(one)}`)));
});

/** The home page's apps of contents, by the numbers that it opens them with, and their categories. */
export const portals: readonly SampleCategory[] = [
  category(
    6,
    "مقاله‌ها",
    category(61, "آسمان"),
    category(62, "بناها"),
    category(63, "هنر و حساب"),
    category(64, "خانه و سرزمین"),
  ),
  category(18, "سوره‌ها در یک نگاه", ...suraCategories),
  category(9, "نقش‌ها", category(91, "ستاره‌ها"), category(92, "نماها")),
  category(1, "خواندن با صدای طبیعت", category(11, "باران"), category(12, "دریا"), category(13, "باد")),
  category(8, "کلیپ‌ها", category(81, "آسمان"), category(82, "هنر و حساب")),
  category(16, "برگه‌های چاپی", category(161, "کاغذ خط‌کشی‌شده"), category(162, "برای آزمایش برنامه")),
  category(32, "بازی", category(321, "در حیاط"), category(322, "روی کاغذ")),
  category(33, "نقاشی", category(331, "رنگ‌آمیزی"), category(332, "خط به خط")),
];

interface SampleFile {
  readonly name: string;
  /** What lies under "stand-in/" there. */
  readonly path: string;
  /** The same in other qualities. */
  readonly path_128?: string;
  readonly path_320?: string;
  readonly extension?: "1" | "3";
  readonly thumbnail?: string;
}

/** One piece of a page, as the service sends it but for the addresses. */
type SampleBlock =
  | { readonly type: "title"; readonly items: { readonly title: string; readonly data: number } }
  | { readonly type: "text"; readonly items: { readonly description: string } }
  | { readonly type: string; readonly title?: string; readonly items: readonly SampleFile[] };

interface Sample {
  readonly title: string;
  /** 2 for a video, 3 for a sound, 4 for a picture, 5 for a text, 6 for a file. */
  readonly type: number;
  readonly category: number;
  /** What lies under "stand-in/" there. */
  readonly cover: string;
  readonly blocks: readonly SampleBlock[];
  /** The names of what it can be filtered by. */
  readonly tags?: readonly string[];
}

const text = (description: string): SampleBlock => ({ type: "text", items: { description } });
const drawing = (name: DrawingName, ground: number, height = 200) =>
  `drawings/${name}/${ground % groundCount}-${height}.svg`;

const articleText = ({ sections }: Article): SampleBlock[] =>
  sections.flatMap(({ heading, html }): SampleBlock[] => [
    ...(heading ? [{ type: "title", items: { title: heading, data: 3 } } as const] : []),
    text(html),
  ]);

const readings = articles.map((article, place): Sample => {
  const { title, group } = article;
  const cover = drawing(articleDrawings[place]!, place);
  const [opening, ...rest] = articleText(article);
  const isGame = ["hopscotch", "sevenStones"].includes(articleDrawings[place]!);
  return {
    title,
    type: 5,
    category: isGame ? 321 : 60 + group,
    cover,
    blocks: [opening!, { type: "image", items: [{ name: title, path: cover }] }, ...rest],
    tags: isGame ? [] : [articleGroups[group - 1]!.name],
  };
});

const suraPages = suras.map((sura): Sample => {
  const cover = `suras/${sura.id}.svg`;
  const title = `سورهٔ ${sura.name} در یک نگاه`;
  const length = sura.verseCount < 50 ? "کمتر از ۵۰" : sura.verseCount <= 100 ? "۵۰ تا ۱۰۰" : "بیش از ۱۰۰";
  return {
    title,
    type: 5,
    category: 1800 + sura.juz.first,
    cover,
    blocks: [{ type: "image", items: [{ name: title, path: cover }] }, text(describeSura(sura))],
    tags: [sura.isMeccan ? "مکه" : "مدینه", length, sura.name],
  };
});

const patternNames = {
  flower6: "نقش گل شش‌پر",
  star8: "نقش ستارهٔ هشت‌پر",
  star10: "نقش ستارهٔ ده‌پر",
  star12: "نقش ستارهٔ دوازده‌پر",
  domeAndMinarets: "نقش گنبد و گلدسته",
  hills: "نقش تپه‌ها و خورشید",
  book: "نقش کتاب باز",
  lantern: "نقش فانوس",
  branch: "نقش شاخه",
  window: "نقش پنجره و ستاره",
  crescent: "نقش هلال بر آب",
} as const satisfies Partial<Record<DrawingName, string>>;

const patterns = Object.entries(patternNames).map(([key, title], place): Sample => {
  const name = key as DrawingName;
  const isStar = /\d$/.test(name);
  return {
    title,
    type: 4,
    category: isStar ? 91 : 92,
    // Photos differ in their proportions.
    cover: drawing(name, place, [200, 260, 230][place % 3]),
    blocks: [
      text("<p>یک نقش در شش رنگ.</p>"),
      {
        type: "images",
        items: Array.from({ length: groundCount }, (_, ground) => ({
          name: `${title} ${persian(ground + 1)}`,
          path: drawing(name, place + ground),
        })),
      },
    ],
    tags: [isStar ? "ستاره" : "نما"],
  };
});

/** Articles to read to a sound. */
const podcasts = (
  [
    ["rain", "باران", 11, [19, 20, 21]],
    ["sea", "دریا", 12, [5, 2, 9]],
    ["wind", "باد", 13, [14, 6, 13]],
  ] as const
).flatMap(([sound, name, category, places]) =>
  places.map((place, number): Sample => {
    const article = articles[place]!;
    return {
      title: `${article.title} (با صدای ${name})`,
      type: 3,
      category,
      cover: drawing(sound, place + number),
      blocks: [
        {
          type: "audio",
          title: `صدای ${name}، ساختهٔ رایانه`,
          items: [{ name: `صدای ${name}`, path: `noises/${article.id}/${sound}.mp3` }],
        },
        ...articleText(article),
      ],
    };
  }),
);

const clips = (
  [
    [
      "moon",
      "ماه در یک ماه",
      81,
      "lunarMonth",
      "در این سی ثانیه ماه از هلال نو تا هلال نو بعدی می‌رود. عدد کنار آن روز ماه است.",
    ],
    [
      "shadow",
      "سایه از صبح تا غروب",
      81,
      "shadow",
      "سایهٔ یک میله از طلوع تا غروب می‌چرخد. در ظهر از همیشه کوتاه‌تر است.",
    ],
    ["star8", "ستارهٔ هشت‌پر، خط به خط", 82, "twoSquares", "دو مربع، هشت پر. با مداد و خط‌کش همراه شوید."],
    ["star10", "ستارهٔ ده‌پر، خط به خط", 332, "star10", "دو پنج‌ضلعی، ده پر. با مداد و خط‌کش همراه شوید."],
  ] as const
).map(
  ([name, title, category, cover, description], place): Sample => ({
    title,
    type: 2,
    category,
    cover: drawing(cover, place),
    blocks: [
      { type: "video", items: [{ name: title, path: `clips/${name}.mp4` }] },
      text(`<p>${description}</p>`),
    ],
  }),
);

const sheetNames: readonly (readonly [name: SheetName, title: string, category: number])[] = [
  ["squares", "کاغذ شطرنجی", 161],
  ["lines", "کاغذ خط‌دار", 161],
  ["triangles", "کاغذ مثلثی", 161],
  ["dots", "کاغذ نقطه‌دار", 161],
  ["maze10", "هزارتوی آسان", 322],
  ["maze16", "هزارتوی میانه", 322],
  ["maze24", "هزارتوی دشوار", 322],
  ["flower6", "رنگ‌آمیزی گل شش‌پر", 331],
  ["rosette8", "رنگ‌آمیزی ستارهٔ هشت‌پر", 331],
  ["rosette10", "رنگ‌آمیزی ستارهٔ ده‌پر", 331],
  ["rosette12", "رنگ‌آمیزی ستارهٔ دوازده‌پر", 331],
];

const sheets = sheetNames.map(
  ([name, title, category]): Sample => ({
    title,
    type: 6,
    category,
    cover: `sheets/${name}.svg`,
    blocks: [
      text("<p>یک برگهٔ A4 برای چاپ. همهٔ خط‌ها سیاه‌اند و رنگ کمی مصرف می‌کنند.</p>"),
      { type: "image", items: [{ name: title, path: `sheets/${name}.svg` }] },
      { type: "file", items: [{ name: title, path: `sheets/${name}.pdf`, extension: "1" }] },
    ],
  }),
);

/** Everything that a page can hold, with files that are made for tests. */
const tests: Sample = {
  title: "بوق، ویدئو و سند آزمایشی",
  type: 6,
  category: 162,
  cover: drawing("test", 3),
  blocks: [
    text("<p>این فایل‌ها چیزی برای خواندن یا شنیدن ندارند. با آن‌ها پخش و بارگیری برنامه را می‌آزماییم.</p>"),
    {
      type: "audio",
      title: "بوق",
      items: [
        {
          name: "بوق ۹۵ ثانیه",
          path: "sounds/95/content-1.mp3",
          path_128: "sounds/95/content-1_128.mp3",
          path_320: "sounds/95/content-1_320.mp3",
        },
      ],
    },
    {
      type: "audios",
      title: "بوق‌های دیگر",
      items: [
        { name: "بوق ۴۰ ثانیه", path: "sounds/40/content-2.mp3" },
        { name: "بوق بیش از یک ساعت", path: "sounds/3900/content-3.mp3" },
      ],
    },
    { type: "video", title: "ویدئو", items: [{ name: "ویدئوی آزمایشی", path: "videos/content-1.mp4" }] },
    {
      type: "videos",
      title: "ویدئوهای دیگر",
      items: [2, 3].map((number) => ({
        name: `ویدئوی آزمایشی ${persian(number)}`,
        path: `videos/content-${number}.mp4`,
      })),
    },
    {
      type: "file",
      title: "سند",
      items: [{ name: "سند آزمایشی", path: "documents/content-1.pdf", extension: "1" }],
    },
    {
      type: "files",
      title: "سندهای دیگر",
      items: [
        { name: "سند آزمایشی ۲", path: "documents/content-2.pdf", extension: "1" },
        { name: "صفحهٔ آزمایشی", path: "documents/content.html", extension: "3" },
      ],
    },
  ],
};

export interface SampleContent extends Sample {
  readonly id: number;
  /** Its category and those around it, from the portal down. */
  readonly path: readonly SampleCategory[];
  /** Put forward by the editors. */
  readonly isChosen: boolean;
  readonly views: number;
}

const findPath = (id: number, among: readonly SampleCategory[] = portals): SampleCategory[] => {
  for (const one of among) {
    const rest = one.id === id ? [] : findPath(id, one.children);
    if (one.id === id || rest.length > 0) return [one, ...rest];
  }
  return [];
};

const spread = (samples: readonly Sample[], from = 0) =>
  samples.map((sample, place) => ({
    ...sample,
    path: findPath(sample.category),
    isChosen: from === 0 && place < 2,
    place: from + ((1 - from) * (place + 0.5)) / samples.length,
  }));

/** The newest first. Each kind goes through the whole list, the many suras after a little of the rest. */
export const contents: readonly SampleContent[] = [
  ...[readings, patterns, podcasts, clips, sheets, [tests]].flatMap((samples) => spread(samples)),
  ...spread(suraPages, 0.2),
]
  .sort((one, other) => one.place - other.place)
  .map((content, place) => ({ ...content, id: 5000 - place, views: (place * 37) % 1000 }));
