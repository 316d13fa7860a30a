import { readQuran } from "../../data/quran_text";
import { articleGroups, articles } from "./articles";
import { articleDrawings, drawSample } from "./drawings";
import { drawSura, linesOfSura, suras } from "./suras";

interface Named {
  readonly id: number;
  readonly name: string;
}

export interface SampleBook extends Named {
  readonly summary: string;
  readonly category: Named;
  readonly author?: Named;
  readonly publisher?: Named;
  /** The end of its file's address. */
  readonly file: string;
  /** What the file is, as the service counts: 1 is a PDF, 2 a text. */
  readonly fileType: 1 | 2;
}

const numbered = (...names: string[]): Named[] => names.map((name, place) => ({ id: place + 1, name }));

export const bookCategories = numbered("دانستنی‌ها", "سوره‌های مکی", "سوره‌های مدنی");
const [facts, meccan, medinan] = bookCategories as [Named, Named, Named];
export const bookAuthors = numbered("مریم احمدی", "علی رضایی", "زهرا موسوی", "محمد کریمی");
export const bookPublishers = numbered("نشر سپیده", "نشر افق روشن");

/** The articles as small books, one for each of their groups; then each sura of the Quran. */
export const sampleBooks: readonly SampleBook[] = [
  ...articleGroups.map(({ id, name }, place): SampleBook => {
    const chapters = articles.filter(({ group }) => group === id).map(({ title }) => title);
    return {
      id,
      name: `دانستنی‌های ${name}`,
      summary: `در این کتاب می‌خوانید:\n${chapters.join("\n")}`,
      category: facts,
      author: bookAuthors[place]!,
      publisher: bookPublishers[place % 2]!,
      file: `${id}.pdf`,
      fileType: 1,
    };
  }),
  ...suras.map(({ id, name, isMeccan, verseCount }): SampleBook => {
    const book = articleGroups.length + id;
    return {
      id: book,
      name: `سوره ${name}`,
      summary: `متن عربی سورهٔ ${name} در ${verseCount} آیه.`,
      category: isMeccan ? meccan : medinan,
      file: `${book}.txt`,
      fileType: 2,
    };
  }),
];

/** The cover of a book, 5 to 7. */
export function drawCover(id: number): string | undefined {
  const sura = id - articleGroups.length;
  return sura > 0 ? drawSura(sura, 280) : drawSample(articleDrawings[id * 5] ?? "", id, 280);
}

/** The text of a sura, a verse a line. */
export function writeSuraBook(id: number): Blob | undefined {
  const number = id - articleGroups.length;
  const sura = readQuran()[number - 1];
  if (!sura) return undefined;
  const lines = linesOfSura(number, ({ text, id }) => `${text} (${id})`);
  return new Blob([[sura.name, "", ...lines].join("\n")], { type: "text/plain; charset=utf-8" });
}
