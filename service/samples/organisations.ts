import { contents, type SampleContent } from "./contents";

interface SampleOrganisation {
  readonly id: number;
  readonly name: string;
  readonly bio: string;
  readonly description: string | null;
  /** What lies under "stand-in/" there. */
  readonly image: string | null;
  readonly background: string | null;
  readonly isVerified: boolean;
  readonly followers: number;
  /** Organisations of a group are related. */
  readonly group: number | null;
  readonly categories: readonly { readonly id: number; readonly name: string }[];
  readonly contact: Readonly<Record<string, string>>;
  /** The categories of the sample contents that it posts. */
  readonly topics: readonly number[];
}

/** Accounts whose names no service gives to anybody, so that nobody's page opens. */
const account = "velmor-sample";

/** Nobody's organisations, for trying the app. */
export const organisations: readonly SampleOrganisation[] = [
  {
    id: 1,
    name: "رصدخانه نمونه",
    bio: "ماه، خورشید و سایه‌ها",
    description: "یک تشکل نمونه که وجود ندارد. نوشته‌ها و کلیپ‌های آسمان را نشان می‌دهد.",
    image: "drawings/crescent/1-200.svg",
    background: "drawings/lunarMonth/0-200.svg",
    isVerified: true,
    followers: 1500,
    group: 1,
    categories: [{ id: 11, name: "نوشته‌های آسمان" }],
    contact: { email: "sky@example.org", website: "https://example.org/", telegram: account },
    topics: [61, 81],
  },
  {
    id: 2,
    name: "بنیاد بناهای نمونه",
    bio: "گنبد، گلدسته و شبستان",
    description: "یک تشکل نمونه که وجود ندارد. از ساختمان مسجدها می‌نویسد.",
    image: "drawings/domeAndMinarets/2-200.svg",
    background: null,
    isVerified: false,
    followers: 999,
    group: 1,
    categories: [],
    contact: { publicPhoneNumber: "021 0000 0000" },
    topics: [62],
  },
  {
    id: 3,
    name: "کارگاه هنر و حساب نمونه",
    bio: "نقش، خط و عدد",
    description:
      "یک تشکل نمونه که وجود ندارد. نقش‌هایی را که با خط‌کش و پرگار کشیده می‌شوند، نوشته‌هایی دربارهٔ هنر و حساب، و خواندن با صدای باران و دریا و باد را اینجا می‌بینید.",
    image: "drawings/star8/3-200.svg",
    background: "drawings/star12/4-200.svg",
    isVerified: true,
    followers: 2_340_000,
    group: 1,
    categories: [
      { id: 31, name: "نقش‌ها" },
      { id: 32, name: "خواندنی‌ها" },
      { id: 33, name: "شنیدنی و دیدنی" },
    ],
    contact: {
      email: "craft@example.org",
      publicPhoneNumber: "021 0000 0000",
      bale: `https://ble.ir/${account}`,
      eita: `https://eitaa.com/${account}`,
      instagram: `https://instagram.com/${account}`,
      rubika: `https://rubika.ir/${account}`,
      soroush: `https://splus.ir/${account}`,
      telegram: `https://t.me/${account}`,
      twitter: `https://twitter.com/${account}`,
      whatsapp: account,
      youtube: `https://youtube.com/@${account}`,
    },
    topics: [63, 82, 332, 91, 92, 11, 12, 13],
  },
  {
    id: 4,
    name: "انجمن خانه و سرزمین نمونه",
    bio: "هنوز چیزی ننوشته است",
    description: null,
    image: null,
    background: null,
    isVerified: false,
    followers: 0,
    group: null,
    categories: [],
    contact: { directorPhoneNumber: "021 0000 0000" },
    topics: [],
  },
];

/** As the service counts the kinds of posts. */
export const postKinds = { sound: 1, text: 2, picture: 3, video: 4 } as const;
type PostKind = (typeof postKinds)[keyof typeof postKinds];

export interface SamplePost {
  readonly id: number;
  readonly organisation: SampleOrganisation;
  readonly category: { readonly id: number; readonly name: string } | undefined;
  readonly kind: PostKind;
  readonly title: string;
  readonly cover: string;
  /** What lies under "stand-in/" there; a text has none. */
  readonly path: string | null;
  readonly description: string;
}

const kindOfContents: Readonly<Record<number, PostKind>> = {
  2: postKinds.video,
  3: postKinds.sound,
  4: postKinds.picture,
  5: postKinds.text,
};

const mostPosts = 70;

function writePosts(organisation: SampleOrganisation): Omit<SamplePost, "id">[] {
  const posted = contents.filter(({ category }) => organisation.topics.includes(category));
  return posted.flatMap((content) => splitContent(content, organisation)).slice(0, mostPosts);
}

/** A post holds one file: each picture of a content is one of its own. */
function splitContent(content: SampleContent, organisation: SampleOrganisation): Omit<SamplePost, "id">[] {
  const { title, cover, blocks, type } = content;
  const kind = kindOfContents[type]!;
  const html = blocks.flatMap(({ items }) => ("description" in items ? items.description : [])).join("");
  const files = blocks.flatMap(({ items }) => (Array.isArray(items) ? items : []));
  const { categories } = organisation;
  const place = kind === postKinds.picture ? 0 : kind === postKinds.text ? 1 : 2;
  const post = { organisation, category: categories[place] ?? categories[0], kind, title, cover };
  if (kind === postKinds.text) return [{ ...post, path: null, description: html }];
  const description = `${html.replaceAll(/<[^>]+>/g, " ").trim()}\nhttps://example.org/`;
  if (kind !== postKinds.picture) return [{ ...post, path: files[0]!.path, description }];
  return files.map(({ name, path }) => ({ ...post, title: name, cover: path, path, description }));
}

/** The newest first. */
export const posts: readonly SamplePost[] = organisations
  .flatMap(writePosts)
  .map((post, place) => ({ ...post, id: 900 - place }));
