import { findJuzByAyahId, findPagebyAyahId, getSurahMeta, meta } from "quran-meta/hafs";
import { persianSuraName } from "../../data/quran";
import { hasOpening, readQuran } from "../../data/quran_text";
import { onGround } from "./drawings";

type Verse = ReturnType<typeof readQuran>[number]["verses"][number];

interface Range {
  readonly first: number;
  readonly last: number;
}

interface Sura {
  readonly id: number;
  readonly name: string;
  readonly isMeccan: boolean;
  readonly verseCount: number;
  readonly pages: Range;
  readonly juz: Range;
}

/** What is known of each sura without its text. */
export const suras: readonly Sura[] = readQuran().map(({ id, name, type, verses }) => {
  const { firstAyahId: first, lastAyahId: last } = getSurahMeta(id as 1);
  return {
    id,
    name: persianSuraName(name),
    isMeccan: type === "meccan",
    verseCount: verses.length,
    pages: { first: findPagebyAyahId(first), last: findPagebyAyahId(last) },
    juz: { first: findJuzByAyahId(first), last: findJuzByAyahId(last) },
  };
});

/** The verses under the opening that stands above every sura but the ninth; in the first, it is a verse. */
export function linesOfSura(id: number, write = ({ text }: Verse) => text): string[] {
  const quran = readQuran();
  const lines = quran[id - 1]!.verses.map(write);
  return hasOpening(id) ? [quran[0]!.verses[0]!.text, ...lines] : lines;
}

const { format } = new Intl.NumberFormat("fa", { useGrouping: false });

const rangeText = ({ first, last }: Range): string =>
  first === last ? format(first) : `${format(first)} تا ${format(last)}`;

/** The sura in figures, as HTML. */
export function describeSura({ id, name, isMeccan, verseCount, pages, juz }: Sura): string {
  const rows = [
    ["شماره در قرآن", format(id)],
    ["شمار آیه‌ها", format(verseCount)],
    ["صفحه", rangeText(pages)],
    ["جزء", rangeText(juz)],
    ["محل نزول", isMeccan ? "مکه" : "مدینه"],
  ];
  return `<p>سورهٔ ${name} در قرآن‌های ${format(meta.numPages)} صفحه‌ای کجاست و چند آیه دارد؟</p><table>${rows
    .map(([title, value]) => `<tr><th>${title}</th><td>${value}</td></tr>`)
    .join("")}</table><p>بخش پررنگ حلقهٔ بالای صفحه جای این سوره را میان همهٔ صفحه‌های قرآن نشان می‌دهد.</p>`;
}

/** The digits from 0 to 9 as the font Vazirmatn draws them, each with its width. */
const digits = [
  [
    44,
    "M6 -23Q6 -28 8 -32Q10 -35 14 -38Q18 -40 22 -40Q27 -40 30 -38Q34 -35 36 -32Q38 -28 38 -23Q38 -19 36 -15Q34 -11 30 -9Q27 -7 22 -7Q18 -7 14 -9Q10 -11 8 -15Q6 -19 6 -23ZM16 -23Q16 -21 18 -19Q19 -17 22 -17Q25 -17 27 -19Q28 -21 28 -23Q28 -26 27 -28Q25 -29 22 -29Q19 -29 18 -28Q16 -26 16 -23Z",
  ],
  [31, "M24 0H12V-10Q12 -27 10 -40Q8 -52 3 -63L15 -67Q20 -55 22 -41Q24 -27 24 -10Z"],
  [
    54,
    "M50 -66Q50 -64 50 -61Q50 -59 50 -57Q50 -50 48 -45Q47 -39 42 -36Q38 -33 31 -33Q30 -33 27 -33Q25 -34 23 -34Q24 -28 24 -22Q24 -16 24 -10V0H12V-10Q12 -27 10 -40Q8 -52 3 -63L15 -67Q16 -63 17 -61Q18 -58 19 -55Q21 -50 23 -48Q26 -47 31 -47Q35 -47 37 -49Q39 -52 39 -55Q39 -58 38 -60Q38 -62 38 -65Z",
  ],
  [
    68,
    "M48 -33Q45 -33 42 -35Q39 -36 37 -38Q35 -36 32 -35Q30 -33 27 -33Q26 -33 25 -33Q24 -33 23 -34Q24 -27 24 -21Q24 -16 24 -10V0H12V-10Q12 -27 10 -40Q8 -52 3 -63L15 -67Q16 -63 17 -59Q19 -56 20 -52Q21 -50 23 -48Q24 -47 27 -47Q30 -47 31 -49Q32 -51 32 -56L32 -63L42 -63L42 -56Q43 -50 44 -48Q45 -47 48 -47Q50 -47 51 -48Q52 -49 52 -51Q52 -54 52 -56Q52 -58 52 -61Q52 -63 51 -65L63 -66Q64 -61 64 -56Q64 -50 62 -45Q61 -40 57 -37Q54 -33 48 -33Z",
  ],
  [
    59,
    "M41 -54Q37 -54 35 -51Q32 -48 32 -44Q32 -42 35 -41Q38 -40 43 -40Q46 -40 49 -41Q52 -42 55 -43L57 -31Q53 -29 49 -28Q45 -28 42 -28Q37 -28 32 -29Q27 -31 23 -33Q24 -26 24 -20Q24 -14 24 -10V0H12V-10Q12 -27 10 -40Q8 -52 3 -63L15 -67L19 -54Q20 -51 21 -49Q22 -48 23 -47Q23 -52 25 -56Q27 -61 31 -63Q35 -66 41 -66Q46 -66 49 -65Q52 -63 55 -61L51 -51Q48 -52 46 -53Q44 -54 41 -54Z",
  ],
  [
    61,
    "M31 -6Q29 -3 26 -2Q23 0 20 0Q12 0 8 -5Q4 -10 4 -18Q4 -24 7 -30Q9 -36 13 -43Q17 -49 21 -54L18 -57L26 -67Q37 -57 44 -49Q51 -40 54 -32Q57 -25 57 -18Q57 -10 53 -5Q49 0 41 0Q38 0 35 -2Q32 -3 31 -6ZM16 -18Q16 -16 18 -15Q19 -13 20 -13Q23 -13 25 -16Q26 -19 26 -23H34Q35 -19 36 -16Q38 -13 41 -13Q42 -13 44 -14Q45 -16 45 -18Q45 -25 41 -32Q36 -39 30 -45Q24 -38 20 -31Q16 -24 16 -18Z",
  ],
  [
    51,
    "M20 -27Q13 -28 9 -32Q5 -36 5 -43Q5 -50 7 -55Q10 -60 15 -63Q20 -66 26 -66Q31 -66 34 -65Q37 -63 40 -61L36 -50Q34 -52 32 -53Q29 -54 27 -54Q24 -54 22 -52Q19 -51 18 -49Q16 -47 16 -45Q16 -43 19 -41Q21 -40 24 -39Q27 -38 30 -37Q30 -37 30 -37Q31 -38 31 -38Q34 -40 37 -42Q41 -44 44 -46L48 -34Q42 -30 36 -25Q31 -20 26 -14Q21 -7 15 2L4 -2Q8 -9 12 -15Q16 -21 20 -27Z",
  ],
  [
    61,
    "M25 0Q23 -13 19 -24Q15 -36 10 -45Q6 -55 2 -61L13 -67Q16 -62 19 -55Q23 -48 25 -41Q28 -33 30 -25Q32 -32 35 -40Q38 -48 41 -55Q45 -62 47 -67L59 -61Q55 -55 50 -45Q46 -36 42 -24Q38 -13 36 0Z",
  ],
  [
    61,
    "M25 -64H36Q38 -52 42 -40Q46 -29 50 -19Q55 -10 59 -3L47 3Q45 -2 41 -9Q38 -16 35 -24Q32 -32 30 -40Q28 -31 25 -24Q23 -16 19 -9Q16 -2 13 3L2 -3Q6 -10 10 -19Q15 -29 19 -40Q23 -52 25 -64Z",
  ],
  [
    50,
    "M24 -27Q18 -27 14 -29Q9 -30 6 -34Q4 -37 4 -44Q4 -48 5 -52Q6 -56 9 -59Q11 -62 14 -64Q18 -66 22 -66Q30 -66 34 -62Q38 -58 40 -50Q42 -43 42 -34Q42 -31 43 -27Q43 -23 43 -18Q43 -13 43 -9Q43 -4 43 0H31Q31 -7 31 -15Q30 -22 30 -28Q28 -28 27 -27Q25 -27 24 -27ZM23 -40Q24 -40 27 -40Q29 -40 30 -41Q30 -44 29 -47Q28 -50 27 -52Q25 -54 22 -54Q20 -54 18 -52Q17 -50 16 -48Q15 -46 15 -44Q15 -42 17 -41Q18 -40 23 -40Z",
  ],
] as const;

/** The sura's number in a ring of all pages, on which its own stand out. */
export function drawSura(number: number, height?: number): string | undefined {
  const sura = suras[number - 1];
  if (!sura) return undefined;
  const shapes = [...String(sura.id)].map((digit) => digits[Number(digit)]!);
  const width = shapes.reduce((sum, [each]) => sum + each, 0);
  let left = -width / 2;
  const name = shapes.map(([each, path]) => {
    left += each;
    return `<path transform="translate(${left - each})" d="${path}"/>`;
  });
  const ring = (from: number, share: number, more = "") =>
    `<circle r="74" pathLength="1" stroke-dasharray="${share} 1" transform="rotate(${from * 360 - 90})" ${more}/>`;
  const { first, last } = sura.pages;
  const share = Math.max((last - first + 1) / meta.numPages, 0.012);
  return onGround(
    `<g transform="translate(100 100)"><g fill="none" stroke="currentColor" stroke-width="14">
      ${ring(0, 1, 'opacity=".25"')}${ring((first - 1) / meta.numPages, share)}</g>
    <g transform="translate(0 24) scale(.72)">${name.join("")}</g></g>`,
    sura.juz.first,
    height,
  );
}
