/** How long a sound that the line has cut off is tried again by itself, as a phone's own player does it. Milliseconds. */
const longestGap = 60_000;
const timeBetweenTries = 5000;

/** A file that always breaks off at the same byte may get a little further there. */
const smallestAdvance = 2000;

/** What has cut a sound off. As long as it lasts, the sound is tried again by itself. */
interface Gap {
  readonly place: number;
  readonly end: number;
  /** When the latest try begins. */
  readonly tryAt: number;
}

/** How far the player is with its item. Whether that sounds at the moment, the audio element knows. */
export interface Playback {
  /**
   * "closed" until somebody wants to hear it, and after a failure; "searching" for its copy and its place; "loading" in
   * the element; "heard" once it has sounded there.
   */
  readonly phase: "closed" | "searching" | "loading" | "heard";
  /** The gap in the line that it has not got over yet. */
  readonly gap?: Gap;
}

/** When something happens to a sound, and where in it. Both in milliseconds. */
interface Moment {
  readonly now: number;
  readonly place: number;
}

const closed: Playback = { phase: "closed" };

const openGap = ({ now, place }: Moment): Gap => ({ place, end: now + longestGap, tryAt: 0 });

/** The first try begins at once. After the last one the user is told. */
const tryAgain = (gap: Gap | undefined, { now }: Moment): Playback =>
  gap && now < gap.end
    ? { phase: "searching", gap: { ...gap, tryAt: Math.max(now, gap.tryAt + timeBetweenTries) } }
    : closed;

/** What becomes of a playback by all that can happen to it. */
export const playbackAfter = {
  wanted: () => ({ phase: "searching" }),
  /** It follows another sound by itself: nobody may be looking, so it waits for a connection. */
  next: (_, moment) => tryAgain(openGap(moment), moment),
  found: ({ gap }) => ({ phase: "loading", gap }),
  /** The element may still tell of a try that was given up. */
  heard: (playback) => (playback.phase === "loading" ? { ...playback, phase: "heard" } : playback),
  /** A sound that has got no further, and was not moved, is still in the same gap. */
  advanced: (playback, { place }) => {
    const { phase, gap } = playback;
    return phase === "heard" && gap && Math.abs(place - gap.place) > smallestAdvance ? { phase } : playback;
  },
  /** Who has heard it already waits for the line; who has only just chosen it is told. */
  cutOff: ({ phase, gap }, moment) => tryAgain(phase === "heard" ? (gap ?? openGap(moment)) : gap, moment),
  failed: () => closed,
  /** The element keeps what it has. */
  paused: (playback) => (playback.phase === "searching" ? closed : playback),
  left: () => closed,
} satisfies Record<string, (playback: Playback, moment: Moment) => Playback>;
