import { expect, it } from "vitest";
import { type Playback, playbackAfter } from "./playback";

const second = 1000;

it.each([
  { moved: "far back", to: 0, phase: "searching" },
  { moved: "nowhere", to: 50, phase: "closed" },
])("a sound that was moved $moved in a gap is $phase after the next one", ({ to, phase }) => {
  const events: [keyof typeof playbackAfter, now: number, place: number][] = [
    ["wanted", 0, 0],
    ["found", 0, 0],
    ["heard", 0, 0],
    ["cutOff", 50, 50],
    ["found", 51, to],
    ["heard", 51, to],
    ["advanced", 52, to + 1],
    ["cutOff", 115, to + 1],
  ];
  const end = events.reduce<Playback>(
    (playback, [event, now, place]) =>
      playbackAfter[event](playback, { now: now * second, place: place * second }),
    { phase: "closed" },
  );
  expect(end.phase).toBe(phase);
});
