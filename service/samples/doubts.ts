import { suras } from "./suras";

export interface SampleDoubt {
  readonly id: number;
  readonly question: string;
  /** Nothing while the question waits for an answer. */
  readonly answer: string | null;
  /** A file of `voices/`. */
  readonly voice: string | null;
  readonly category: { readonly id: number; readonly name: string };
}

const [ofSuras, ofParts, ofMonths] = ["سوره‌های قرآن", "جزء‌های قرآن", "تقویم"].map((name, place) => ({
  id: place + 1,
  name,
})) as [SampleDoubt["category"], SampleDoubt["category"], SampleDoubt["category"]];

export const doubtCategories = [ofSuras, ofParts, ofMonths];

const { format } = new Intl.NumberFormat("fa", { useGrouping: false });

const months = "فروردین اردیبهشت خرداد تیر مرداد شهریور مهر آبان آذر دی بهمن اسفند".split(" ");

const monthLength = (month: number): string => {
  if (month < 6) return "سی و یک روز";
  return month < 11 ? "سی روز" : "بیست و نه روز، و در سال کبیسه سی روز";
};

/** Read out in `voices/` by a computer: `espeak-ng -v fa`. */
const monthAnswers = months.map((month, place) => `ماه ${month} ${monthLength(place)} دارد.`);

const waiting = (question: string, category: SampleDoubt["category"]) => ({
  question,
  answer: null,
  voice: null,
  category,
});

/** Questions of fact, whose answers are worked out. */
export const sampleDoubts: readonly SampleDoubt[] = [
  ...suras.map(({ name, verseCount, isMeccan }) => ({
    question: `سوره ${name} چند آیه دارد؟`,
    answer: `سوره ${name} ${format(verseCount)} آیه دارد و ${isMeccan ? "مکی" : "مدنی"} است.`,
    voice: null,
    category: ofSuras,
  })),
  ...Array.from({ length: 30 }, (_, place) => {
    const juz = place + 1;
    const names = suras
      .filter((sura) => sura.juz.first <= juz && juz <= sura.juz.last)
      .map(({ name }) => name);
    return {
      question: `در جزء ${format(juz)} قرآن کدام سوره‌ها آمده‌اند؟`,
      answer: `در جزء ${format(juz)} همه یا بخشی از این سوره‌ها آمده است: ${names.join("، ")}.`,
      voice: null,
      category: ofParts,
    };
  }),
  ...months.map((month, place) => ({
    question: `ماه ${month} چند روز دارد؟`,
    answer: `${monthAnswers[place]}\nپاسخ صوتی را صدای رایانه می‌خواند.`,
    voice: `${place + 1}.mp3`,
    category: ofMonths,
  })),
  waiting("سال کبیسه بعدی کدام است؟", ofMonths),
  waiting("بلندترین آیه قرآن در کدام سوره است؟", ofSuras),
].map((doubt, place) => ({ id: place + 1, ...doubt }));
