import type { Context } from "hono";
import type { StandIn } from "../stand_in";

interface Named {
  readonly id: number;
  readonly name: string;
}

/** Names with the numbers 1, 2, ... */
const numbered = (...names: string[]): Named[] => names.map((name, place) => ({ id: place + 1, name }));

const doubtCategories = numbered("غیبت و طول عمر", "نشانه‌های ظهور", "عصر ظهور", "وظایف منتظران");
const ideaCategories = numbered("فرهنگی", "خانوادگی", "رسانه‌ای");
const bookCategories = numbered("معارف", "تاریخ", "داستان", "کودک و نوجوان");
const dictionaryCategories = numbered("اصطلاحات", "اشخاص", "مکان‌ها", "کتاب‌ها");
const publishers = numbered("نشر سپیده", "نشر افق روشن", "نشر باران");
const authors = numbered("مریم احمدی", "علی رضایی", "زهرا موسوی", "محمد کریمی");

const books = numbered(
  "در انتظار صبح",
  "جمعه‌های سبز",
  "الفبای انتظار",
  "تاریخ عصر غیبت",
  "راهی به سوی نور",
  "قصه‌های مسجد جمکران",
  "نامه‌هایی به امام زمان",
  "دعا در زندگی منتظران",
  "باغ زیارت",
  "سلام بر صبح",
  "یاران آفتاب",
  "انتظار به زبان ساده",
  "شرح دعای عهد",
  "شرح دعای ندبه",
);

const doubts = numbered(
  "چرا امام زمان (عج) غایب هستند؟",
  "طول عمر امام زمان (عج) چگونه ممکن است؟",
  "وظیفه ما در زمان غیبت چیست؟",
  "آیا می‌توان زمان ظهور را دانست؟",
  "دعا برای ظهور چه اثری دارد؟",
  "انتظار چه فرقی با دست روی دست گذاشتن دارد؟",
  "نشانه‌های حتمی ظهور کدام‌اند؟",
  "چرا نیمه شعبان را جشن می‌گیریم؟",
);

const words = numbered(
  "انتظار",
  "غیبت صغری",
  "غیبت کبری",
  "نواب اربعه",
  "ظهور",
  "رجعت",
  "توقیع",
  "مسجد سهله",
  "مسجد جمکران",
  "دعای ندبه",
  "دعای عهد",
  "نیمه شعبان",
  "بقیة الله",
  "امام",
);

const ideas = numbered(
  "کتابخانه کوچک مسجد محله",
  "جشن نیمه شعبان در کوچه‌ها",
  "بسته‌های هدیه برای همسایه‌ها",
  "قرار هفتگی دعای ندبه خانوادگی",
  "پادکست انتظار برای کودکان",
);

const courses = numbered(
  "آشنایی با امام زمان (عج)",
  "تاریخ عصر غیبت",
  "مهارت پاسخ به شبهات",
  "انتظار و سبک زندگی",
  "شرح دعای عهد",
);

const courseTypes = [
  { id: 0, name: "حضوری" },
  { id: 1, name: "غیر حضوری" },
];

const abstinences = numbered("ترک غیبت", "ترک دروغ", "ترک خشم", "انتظار و ترک گناه", "خوش‌اخلاقی در خانه");

const competitions = numbered(
  "مسابقه بزرگ نیمه شعبان",
  "مسابقه کتاب‌خوانی انتظار",
  "امام‌شناسی",
  "مسابقه حفظ دعای عهد",
);

/** By number of the category, as the app counts the chapters of each book. */
type Book = Readonly<Record<number, readonly string[]>>;

const mafatih: Book = {
  17: [
    "دعای کمیل",
    "دعای ندبه",
    "دعای سمات",
    "دعای مشلول",
    "دعای یستشیر",
    "دعای مجیر",
    "دعای عدیله",
    "دعای جوشن کبیر",
    "دعای جوشن صغیر",
    "دعای عهد",
    "دعای توسل",
    "دعای فرج",
    "دعای ابوحمزه ثمالی",
    "دعای افتتاح",
    "دعای سحر",
  ],
  18: ["اعمال شب نیمه شعبان", "اعمال شب‌های قدر", "اعمال روز عرفه", "دعای روزهای ماه رمضان"],
  19: [
    "زیارت عاشورا",
    "زیارت امین الله",
    "زیارت جامعه کبیره",
    "زیارت آل یاسین",
    "زیارت وارث",
    "زیارت اربعین",
    "زیارت امام رضا (ع)",
    "زیارت امام زمان (عج)",
  ],
};

const sahifeh: Book = {
  4: ["دعای مکارم الاخلاق", "دعا برای پدر و مادر", "دعا برای فرزندان", "دعا برای همسایگان"],
  5: ["دعای روز عرفه", "دعای وداع ماه رمضان", "دعای صبح و شام"],
  6: ["دعای توبه", "دعا هنگام بیماری", "دعا هنگام سختی‌ها"],
};

const nahjolbalagheh: Book = {
  0: ["خطبه ۱ (آغاز آفرینش)", "خطبه ۳ (شقشقیه)", "خطبه ۲۷ (جهاد)", "خطبه ۱۹۳ (متقین)"],
  1: ["نامه ۳۱ (به امام حسن)", "نامه ۴۵ (به عثمان بن حنیف)", "نامه ۵۳ (به مالک اشتر)"],
  2: ["حکمت ۱۴۷ (به کمیل بن زیاد)"],
};

/** By the type under which they are searched for. */
const collections: Readonly<Record<string, Book>> = {
  0: { 9: ["دعای فرج", "دعای عهد", "زیارت عاشورا", "حدیث کساء", "دعای توسل"], 6: ["تعقیبات نماز"] },
  1: {
    12: ["دعای ندبه", "دعای عهد", "دعای سلامتی امام زمان (عج)", "دعای زمان غیبت"],
    13: ["زیارت آل یاسین"],
    14: ["نماز امام زمان (عج)"],
  },
  2: {
    19: ["اعمال شب جمعه", "اعمال روز جمعه"],
    20: ["تعقیبات نماز صبح"],
    21: ["تسبیحات حضرت زهرا (س)", "ذکر روزهای هفته"],
    36: ["نماز نیمه شعبان"],
  },
};

export function addSearchRoutes(service: StandIn): void {
  service.get("doubt/categoryApi/getCategories", () => doubtCategories);
  service.get("category/categoryApi/getCategoriesName", () => ideaCategories);
  service.get("category/categoryApi/getBookCategories", () => bookCategories);
  service.get("category/categoryApi/getDicCategories", () =>
    dictionaryCategories.map((category) => ({ category })),
  );
  service.get("publisher/publisherApi/getPublishers", () => publishers);
  service.get("author/authorApi/getAuthors", () => authors);

  service.get("book/bookApi/getBooks", (context) => ({
    books: find(context, books, {
      category_id: bookCategories,
      publisher_id: publishers,
      author_id: authors,
    }).map((book) => ({ ...book, coverImage: null, authors: [pick(authors, book)] })),
  }));
  service.get("doubt/doubtApi/getDoubts", (context) =>
    find(context, doubts, { category_id: doubtCategories }).map((doubt) => ({
      id: doubt.id,
      questionText: doubt.name,
      answerVoice: null,
      category: pick(doubtCategories, doubt),
    })),
  );
  service.get("dictionary/dictionaryApi/getDics", (context) => ({
    dictionary: find(context, words, { category_id: dictionaryCategories }),
  }));
  service.get("idea/ideaApi/getIdeas", (context) =>
    find(context, ideas, { category_id: ideaCategories }).map((idea) => ({
      id: idea.id,
      title: idea.name,
      description: null,
      category: pick(ideaCategories, idea),
    })),
  );
  service.get("course/courseApi/getCourses", (context) =>
    find(context, courses, { type: courseTypes }).map((course) => ({
      ...course,
      subTitle: null,
      type: pick(courseTypes, course).id,
      level: (course.id % 2) + 1,
    })),
  );
  service.get("leaveSin/leaveSinApi/getLeaveSins", (context) => {
    // Each user's own programmes have the type 1.
    const types = (context.req.queries("type") ?? ["private", "public"]).map((type): number =>
      type === "private" ? 1 : 2,
    );
    return find(context, abstinences)
      .map(({ id, name }) => ({
        id,
        type: (id % 2) + 1,
        participate: id === 2,
        startObj: { jalali_date: "1404-11-15", jalali_time: "00:00:00" },
        category: { id, name, description: null },
      }))
      .filter(({ type }) => types.includes(type));
  });
  service.get("competition/competitionApi/getCompetitions", (context) =>
    find(context, competitions).map(({ id, name }) => ({
      id,
      title: name,
      description: null,
      duration: "00:20:00",
      startDateObj: { jalali_date: `1404-11-${10 + id}`, jalali_time: "10:30:00" },
      endDateObj: { jalali_date: `1404-12-${10 + id}`, jalali_time: "22:00:00" },
      participate: false,
      isDone: false,
      isDoing: id === 1,
      isHistory: id === 4,
      canJoin: true,
    })),
  );

  service.get("search/search/mafatih", (context) => findPrayers(context, mafatih, "mafatihCategory_id"));
  service.get("search/search/sahife", (context) => findPrayers(context, sahifeh, "sahifeCategory_id"));
  service.get("search/search/nahjol", (context) => findPrayers(context, nahjolbalagheh));
  service.get("search/search/pray", (context) => {
    const type = context.req.query("type") ?? "0";
    return findPrayers(
      context,
      collections[type] ?? {},
      type === "0" ? "prayerCategory_id" : "sahifeCategory_id",
    );
  });
}

/** One of the others for each, always the same. */
const pick = (others: readonly Named[], { id }: Named): Named => others[id % others.length]!;

/** The page that is asked for of what bears the text and belongs to the chosen others. */
function find(
  context: Context,
  all: readonly Named[],
  filters: Readonly<Record<string, readonly Named[]>> = {},
): readonly Named[] {
  const { req } = context;
  const found = all.filter(
    (one) =>
      one.name.includes(req.query("queryString")?.trim() ?? "") &&
      Object.entries(filters).every(([key, others]) => {
        const chosen = req.queries(key);
        return !chosen || chosen.includes(String(pick(others, one).id));
      }),
  );
  const count = Number(req.query("count") ?? 30);
  const start = (Math.max(Number(req.query("page") ?? 1), 1) - 1) * count;
  return found.slice(start, start + count);
}

/** The search in the prayer books answers without "data". Every second hit has several passages. */
function findPrayers(context: Context, book: Book, categoryKey?: string): Response {
  const { req } = context;
  const chosen = categoryKey && req.queries(categoryKey);
  const results = Object.entries(book)
    .filter(([category]) => !chosen || chosen.includes(category))
    .flatMap(([category, titles]) =>
      titles.map((title, place) => ({
        id: Number(category) * 100 + place,
        title,
        text_ids: place % 2 === 0 ? [place + 4, place + 1] : [0],
      })),
    )
    .filter(({ title }) => title.includes(req.query("queryString")?.trim() ?? ""));
  return context.json({ results: results.slice(0, Number(req.query("count") ?? 11)) });
}
