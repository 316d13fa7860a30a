import { text } from "../../../l10n/texts";

/** Up from 0, or down from the target. */
export type CountingMethod = "ascending" | "descending";

/** One run of the counter: what is counted, how far it has come, and where it ends. */
export interface CountingSession {
  /** The tasbihat goes through its three phrases, a hundred taps in all. */
  readonly kind: "plain" | "tasbihat";
  /** Of the saved dhikr, where it is one. */
  readonly dhikrId?: number;
  readonly title: string;
  readonly text: string;
  /** Of a saved dhikr's recording, in the private files. */
  readonly filePath?: string;
  readonly target?: number;
  readonly countingMethod: CountingMethod;
  /** Taps made. */
  readonly counted: number;
}

const tasbihatTarget = 100;

/** The tasbihat's phrases, each with the taps before it. */
const phrases = [
  { from: 67, phrase: "سُبْحانَ اللهِ" },
  { from: 34, phrase: "اَلْحَمْدُ لِلهِ" },
  { from: 0, phrase: "اللهُ أکْبَرُ" },
] as const;

export const plainSession = (
  dhikr: string,
  more: Partial<Omit<CountingSession, "kind" | "text">> = {},
): CountingSession => ({
  kind: "plain",
  title: dhikr,
  text: dhikr,
  countingMethod: "ascending",
  counted: 0,
  ...more,
});

export const tasbihatSession = (counted = 0): CountingSession => ({
  ...plainSession(text("tasbihat"), { target: tasbihatTarget, counted: Math.min(counted, tasbihatTarget) }),
  kind: "tasbihat",
});

/** The phrase that the last tap of the tasbihat was for. */
const phraseOf = ({ counted }: CountingSession) =>
  phrases.find(({ from }) => counted > from) ?? phrases.at(-1)!;

/** What is said at each tap. */
export const shownText = (session: CountingSession): string =>
  session.kind === "tasbihat" ? `${session.text}: ${phraseOf(session).phrase}` : session.text;

/** The number on the counter. */
export function shownCount(session: CountingSession): number {
  const { kind, target, countingMethod, counted } = session;
  if (kind === "tasbihat") return counted - phraseOf(session).from;
  if (target === undefined) return counted;
  if (countingMethod === "descending") return Math.max(0, target - counted);
  return counted > target ? 0 : counted;
}

export const isFinished = ({ target, counted }: CountingSession): boolean =>
  target !== undefined && counted >= target;

/** A session on which the counter shows this number. */
export const withShownCount = (session: CountingSession, shown: number): CountingSession => {
  const { target, countingMethod } = session;
  const counted = target !== undefined && countingMethod === "descending" ? target - shown : shown;
  return { ...session, counted };
};

/** Whether both count the same dhikr. */
export const countsSameDhikr = (one: CountingSession, other: CountingSession): boolean =>
  one.dhikrId === undefined && other.dhikrId === undefined
    ? one.text === other.text
    : one.dhikrId === other.dhikrId;
