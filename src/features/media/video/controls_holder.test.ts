import { afterEach, beforeEach, expect, it, vi } from "vitest";
import { ControlsHolder } from "./controls_holder";

beforeEach(() => {
  vi.useFakeTimers();
});
afterEach(() => {
  vi.useRealTimers();
});

const startVideo = (playing: boolean) => {
  const state = { playing };
  return {
    state,
    play: () => {
      state.playing = true;
    },
    pause: () => {
      state.playing = false;
    },
  };
};

it("stays until the user has pressed play, and again once he has paused", () => {
  const controls = new ControlsHolder(startVideo(false), 2000, true);
  controls.toggle();
  expect(controls.state).toBe(true);
  controls.togglePlayPause();
  vi.advanceTimersByTime(2000);
  expect(controls.state).toBe(false);
  controls.toggle();
  controls.togglePlayPause();
  controls.toggle();
  vi.advanceTimersByTime(2000);
  expect(controls.state).toBe(true);
});

it("comes with a tap and goes with the next one, or by itself while the video plays", () => {
  const video = startVideo(true);
  const controls = new ControlsHolder(video, 5000);
  const seen = [controls.state];
  for (const wait of [4999, 0, 5000]) {
    controls.toggle();
    vi.advanceTimersByTime(wait);
    seen.push(controls.state);
  }
  expect(seen).toEqual([false, true, false, false]);
  video.pause();
  controls.toggle();
  vi.advanceTimersByTime(9000);
  expect(controls.state).toBe(true);
});

it("stays as long as a finger is on it", () => {
  const controls = new ControlsHolder(startVideo(true), 5000);
  controls.toggle();
  controls.hold();
  vi.advanceTimersByTime(9000);
  expect(controls.state).toBe(true);
  controls.hideLater();
  vi.advanceTimersByTime(5000);
  expect(controls.state).toBe(false);
});
