import { countries } from "../../data/places";
import { articles } from "./articles";
import { suras } from "./suras";

/** In person, to be read at any time, or at set hours over the network, as the service counts them. */
type CourseType = 0 | 1 | 2;

interface SampleTopic {
  readonly title: string;
  readonly description?: string;
}

export interface SampleCity {
  readonly id: number;
  readonly name: string;
  readonly address: string;
  readonly latitude: number;
  readonly longitude: number;
}

export interface SampleCourse {
  readonly id: number;
  readonly name: string;
  readonly subTitle: string;
  readonly description: string;
  readonly type: CourseType;
  /** 1 for everybody, 2 for those who have taken another one before. */
  readonly level: 1 | 2;
  /** In rials. */
  readonly cost: number;
  readonly bookCost?: number;
  /** A clip of `samples/clips`. */
  readonly teaser?: string;
  readonly cities?: readonly SampleCity[];
  readonly teacher: string;
  /** Of a course with set hours, the sessions that are over when somebody registers. The next is at once. */
  readonly held?: number;
  /** From the registration on; the final exam opens then. */
  readonly daysToExam: number;
  /** Where they can be studied at any time, there is a content of the same title. */
  readonly sessions: readonly { readonly title: string; readonly topics: readonly SampleTopic[] }[];
}

/** An article as a session: each of its sections is a topic. */
const lesson = (title: string) => {
  const article = articles.find((one) => one.title === title);
  if (!article) throw new Error(`There is no article "${title}"`);
  const topics = article.sections.flatMap(({ heading, html }) =>
    heading ? [{ title: heading, description: html.match(/<p>(.*?)<\/p>/)?.[1] }] : [],
  );
  return { title, topics };
};

const { format } = new Intl.NumberFormat("fa");

const surasFrom = (first: number, last: number) => ({
  title: `جزء ${format(first)} تا ${format(last)}`,
  topics: suras
    .filter(({ juz }) => juz.first >= first && juz.first <= last)
    .map(({ name, verseCount, isMeccan }) => ({
      title: `سورهٔ ${name}`,
      description: `${format(verseCount)} آیه، ${isMeccan ? "مکی" : "مدنی"}`,
    })),
});

/** Of twenty points, what it takes to pass an exam. */
export const passScore = 12;

export const courses: readonly SampleCourse[] = [
  {
    name: "تقویم‌ها",
    subTitle: "ماه و خورشید چگونه روزها را می‌شمارند",
    description:
      "چهار درس کوتاه دربارهٔ سال خورشیدی، ماه قمری، شکل‌های ماه و سایه. هر درس را هر وقت که خواستید می‌خوانید.",
    type: 1 as const,
    level: 1 as const,
    cost: 0,
    teaser: "moon",
    teacher: "نرگس توکلی",
    daysToExam: 0,
    sessions: [
      lesson("چرا ماه قمری گاهی ۲۹ روز است؟"),
      lesson("ماه‌های سال خورشیدی چند روز دارند؟"),
      lesson("ماه در یک ماه چه شکل‌هایی دارد؟"),
      {
        title: "سایه از صبح تا غروب",
        topics: [
          {
            title: "سایهٔ ظهر",
            description: "خورشید در ظهر در بالاترین جای خود است. پس سایه از همیشه کوتاه‌تر است.",
          },
        ],
      },
    ],
  },
  {
    name: "سوره‌ها در یک نگاه",
    subTitle: "جای هر سوره، شمار آیه‌ها و محل نزول",
    description: "در پنج کلاس آنلاین با جای سوره‌ها در قرآن و شمار آیه‌های هر یک آشنا می‌شوید.",
    type: 2 as const,
    level: 1 as const,
    cost: 600_000,
    teacher: "یوسف امینی",
    held: 2,
    daysToExam: 0,
    sessions: [1, 7, 13, 19, 25].map((first) => surasFrom(first, first + 5)),
  },
  {
    name: "نقش‌های هندسی",
    subTitle: "از ستارهٔ هشت‌پر تا کاشی",
    description: "با پرگار و خط‌کش نقش‌های کاشی و گچ را می‌کشیم. کاغذ، پرگار و خط‌کش همراه داشته باشید.",
    type: 0 as const,
    level: 1 as const,
    cost: 1_500_000,
    bookCost: 150_000,
    teaser: "star8",
    teacher: "سارا کریمی",
    held: 1,
    daysToExam: 14,
    // In the capital of each province.
    cities: countries[0]!.provinces.map(({ cities: [city] }) => ({
      ...city!,
      address: `${city!.name}، خانهٔ هنر، کارگاه طبقهٔ اول`,
    })),
    sessions: [
      lesson("ستارهٔ هشت‌پر را چگونه بکشیم؟"),
      lesson("کدام شکل‌ها زمین را بی‌درز می‌پوشانند؟"),
      lesson("کاشی معرق و کاشی هفت‌رنگ"),
    ],
  },
  {
    name: "مسجدهای ایران",
    subTitle: "گنبد، گلدسته، شبستان و صحن",
    description: "از بخش‌های مسجد آغاز می‌کنیم و سه مسجد نام‌آور را از نزدیک می‌شناسیم.",
    type: 1 as const,
    level: 2 as const,
    cost: 900_000,
    teacher: "رضا مرادی",
    daysToExam: 0,
    sessions: [
      lesson("گنبد چگونه می‌ایستد؟"),
      lesson("گلدسته و محراب"),
      lesson("شبستان و صحن"),
      lesson("مسجد گوهرشاد"),
      lesson("مسجد نصیرالملک"),
      lesson("مسجدی بدون گلدسته و صحن"),
    ],
  },
].map((course, place) => ({ id: place + 1, ...course }));
