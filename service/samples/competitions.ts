import { dictionarySubjects, dictionaryWords } from "../../data/dictionary_words";
import { ask, askForLength, askForMonth, type SampleQuestion } from "./questions";

export interface SampleCompetition {
  readonly id: number;
  readonly title: string;
  readonly description: string;
  readonly minutes: number;
  /** Days from today. */
  readonly starts: number;
  readonly ends: number;
  readonly questions: readonly SampleQuestion[];
  /** What every user has done in it before he first sees it. */
  readonly played?: "half" | "whole";
}

const askForSubject = dictionaryWords
  .filter(({ subject }) => subject > 1)
  .slice(0, 8)
  .map(({ name, subject }, place) => {
    const [right] = dictionarySubjects.filter(({ id }) => id === subject);
    const wrong = dictionarySubjects.filter(({ id }) => id !== subject);
    return ask(
      `«${name}» در دیکشنری برنامه در کدام دسته آمده است؟`,
      place,
      right!.name,
      wrong.map((each) => each.name),
    );
  });

export const sampleCompetitions: readonly SampleCompetition[] = [
  {
    id: 1,
    title: "مسابقه بزرگ نیمه شعبان",
    description: "پرسش‌هایی از دیکشنری: اشخاص و مکان‌ها.",
    minutes: 20,
    starts: -2,
    ends: 10,
    questions: askForSubject,
  },
  {
    id: 2,
    title: "سوره‌ها چند آیه دارند؟",
    description: "نیمی از پرسش‌ها را پیش‌تر پاسخ داده‌اید.",
    minutes: 45,
    starts: -1,
    ends: 6,
    questions: askForLength([1, 36, 55, 67, 78, 112]),
    played: "half",
  },
  {
    id: 3,
    title: "ترتیب ماه‌های سال",
    description: "این مسابقه از فردا باز می‌شود.",
    minutes: 5,
    starts: 1,
    ends: 8,
    questions: askForMonth([1, 3, 5, 7, 9]),
  },
  {
    id: 4,
    title: "سوره‌های کوتاه",
    description: "شمار آیه‌های چند سورهٔ کوتاه.",
    minutes: 10,
    starts: -40,
    ends: -30,
    questions: askForLength([103, 105, 108, 110, 114]),
    played: "whole",
  },
  {
    id: 5,
    title: "ماه‌های خورشیدی",
    description: "کدام ماه پس از کدام می‌آید؟",
    minutes: 5,
    starts: -70,
    ends: -65,
    questions: askForMonth([0, 2, 4, 6]),
    played: "whole",
  },
];
