export interface Comment {
  readonly id: string;
  /** The comment that this one answers. */
  readonly answers: string | null;
  readonly author: { readonly auth_id: number; readonly name: string };
  readonly isExpert: boolean;
  readonly text: string;
  readonly time: number;
}

const names = "نرگس سامان یاسمن پویا الهام بهزاد مینا کاوه ترانه آرش شیرین نوید".split(" ");

/** They fit whatever the item is. */
const remarks = [
  "خیلی خوب بود، دستتان درد نکند.",
  "کوتاه و روشن بود. ممنون.",
  "برای دوستم هم فرستادم.",
  "به دردم خورد.",
  "نشانش کردم تا باز هم سر بزنم.",
  "جالب بود 😊",
  "با بچه‌ها با هم نگاه کردیم و کلی حرف برای گفتن داشتیم.\nممنون از همهٔ کسانی که برایش وقت گذاشته‌اند.",
  "ساده و خوش‌خوان.",
  "سپاس!",
];

const answers = ["من هم همین‌طور!", "موافقم 👍", "چه خوب که خوشتان آمد.", "برای من هم تازگی داشت."];

/** The item with the most comments, those without any, and the others with a few. */
const countFor = (id: number): number => (id % 1000 === 0 ? 40 : id % 5);

const minute = 60_000;

/** What made-up people thought of an item. Every fourth comment was answered, and some answers were too. */
export function sampleComments(key: string, itemId: number): Comment[] {
  const now = Date.now();
  return Array.from({ length: countFor(itemId) }, (_, place) => {
    const write = (level: number, text: string): Comment => ({
      id: `${key.replace(" ", "-")}-${place}-${level}`,
      answers: level === 0 ? null : `${key.replace(" ", "-")}-${place}-${level - 1}`,
      author: { auth_id: 0, name: names[(itemId + place * 5 + level * 3) % names.length]! },
      isExpert: level === 1 && place % 8 === 0,
      text,
      time: now - (place + 1) ** 2 * 25 * minute + level * 7 * minute,
    });
    const depth = place % 4 === 0 ? 1 + (place % 3) : 0;
    return [
      write(0, remarks[(itemId + place) % remarks.length]!),
      ...Array.from({ length: depth }, (_, level) =>
        write(level + 1, answers[(place + level) % answers.length]!),
      ),
    ];
  }).flat();
}
