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
  /** How many of them belong to earlier rounds: the tasbihat begins anew after each. */
  readonly roundStart?: number;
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
  ...plainSession(text("tasbihat"), { target: tasbihatTarget, counted }),
  kind: "tasbihat",
  roundStart: counted - (counted % tasbihatTarget),
});

/** As it goes on when it comes to the counter again: after a finished tasbihat, with the next round. */
export const reopened = (session: CountingSession): CountingSession =>
  session.kind === "tasbihat" ? tasbihatSession(session.counted) : session;

/** Counted from the beginning. The tasbihat keeps the rounds that it has come through. */
export function restarted(session: CountingSession): CountingSession {
  const { roundStart = 0 } = reopened(session);
  return { ...session, roundStart, counted: roundStart };
}

/** The taps that count towards the target. */
const countedOfRound = ({ counted, roundStart = 0 }: CountingSession): number => counted - roundStart;

/** The phrase that the last tap of the tasbihat was for. */
const phraseOf = (session: CountingSession) =>
  phrases.find(({ from }) => countedOfRound(session) > from) ?? phrases.at(-1)!;

/** What is said at each tap. */
export const shownText = (session: CountingSession): string =>
  session.kind === "tasbihat" ? `${session.text}: ${phraseOf(session).phrase}` : session.text;

/** The number on the counter. */
export function shownCount(session: CountingSession): number {
  const { kind, target, countingMethod, counted } = session;
  if (kind === "tasbihat") return countedOfRound(session) - phraseOf(session).from;
  if (target === undefined) return counted;
  if (countingMethod === "descending") return Math.max(0, target - counted);
  return counted > target ? 0 : counted;
}

export const isFinished = (session: CountingSession): boolean =>
  session.target !== undefined && countedOfRound(session) >= session.target;

/** With more taps, of which those beyond the target don't count. */
export function withTaps(session: CountingSession, taps: number): CountingSession {
  const { target = Number.POSITIVE_INFINITY, counted, roundStart = 0 } = session;
  return { ...session, counted: Math.min(counted + taps, roundStart + target) };
}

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
