import { suras } from "./suras";

export interface SampleQuestion {
  readonly text: string;
  /** Four, among them the right one. */
  readonly choices: readonly string[];
  readonly right: number;
}

/** Puts the right answer among the wrong ones, each time elsewhere. */
export function ask(
  text: string,
  place: number,
  rightAnswer: string,
  wrong: readonly string[],
): SampleQuestion {
  const right = (place * 3 + 1) % 4;
  return { text, choices: wrong.slice(0, 3).toSpliced(right, 0, rightAnswer), right };
}

export const askForLength = (ids: readonly number[]) =>
  ids.map((id, place) => {
    const { name, verseCount } = suras[id - 1]!;
    const near = [-3, -2, -1, 3, 7, 12].map((more) => verseCount + more).filter((count) => count > 0);
    // From one question to the next, more of the wrong numbers are the larger ones.
    const wrong = near.slice(Math.min(place % 4, near.length - 3));
    return ask(`سورهٔ ${name} چند آیه دارد؟`, place, String(verseCount), wrong.map(String));
  });

const monthNames = new Intl.DateTimeFormat("fa-u-ca-persian", { month: "long" });
/** The first days of the solar months lie about these days apart. */
const months = Array.from({ length: 12 }, (_, month) =>
  monthNames.format(new Date(2026, 3, 5 + Math.round(month * 30.4))),
);
export const askForMonth = (places: readonly number[]) =>
  places.map((month, place) =>
    ask(
      `ماه پس از ${months[month]} کدام است؟`,
      place,
      months[(month + 1) % 12]!,
      [3, 5, 8].map((more) => months[(month + more) % 12]!),
    ),
  );

/** How many days a month of the solar year has. The last one's depend on the year. */
export const askForDays = (places: readonly number[]) =>
  places.map((month, place) => {
    const days = month < 6 ? 31 : 30;
    const wrong = [28, 29, 30, 31, 32].filter((other) => other !== days);
    return ask(`${months[month]} چند روز دارد؟`, place, String(days), wrong.map(String));
  });

/** The angles of polygons, and the corners of stars. */
export const askForShapes = (corners: readonly number[]) =>
  corners.flatMap((count, place) => {
    const degrees = (count - 2) * 180;
    return [
      ask(
        `زاویه‌های یک ${count}‌ضلعی با هم چند درجه‌اند؟`,
        place,
        String(degrees),
        [degrees + 180, degrees - 90, degrees + 90].map(String),
      ),
      ask(
        `دورِ یک ستارهٔ ${count}‌پر چند گوشه دارد؟`,
        place + 1,
        String(count * 2),
        [count, count * 2 - 2, count * 3].map(String),
      ),
    ];
  });
