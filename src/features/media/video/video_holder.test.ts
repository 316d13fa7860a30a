import { expect, it, vi } from "vitest";
import { SilentAudio } from "../audio/silent_audio";
import { VideoHolder } from "./video_holder";

class SilentVideo extends SilentAudio {
  loop = false;
  playsInline = false;
  readyState = 4;
  seeking = false;
  videoWidth = 640;
  videoHeight = 360;
  volume = 1;
}

async function startVideo(position = 0) {
  const element = new SilentVideo(() => 120);
  const video = new VideoHolder("https://videos.example/a.mp4", element);
  video.load();
  await expect.poll(() => video.state.status).toBe("ready");
  element.currentTime = position;
  return { video, element };
}

it.each([
  [3.7, -5, 0],
  [12.4, -5, 7],
  [12.4, 5, 17],
  [118, 5, 120],
])("goes from %s s by %s s to %s s", async (position, step, target) => {
  const { video } = await startVideo(position);
  video.skip(step);
  expect(video.state.position).toBe(target * 1000);
});

it("has three speeds", async () => {
  const { video } = await startVideo();
  for (const speed of [1.5, 2, 1]) {
    video.cyclePlaybackSpeed();
    await expect.poll(() => video.state.speed).toBe(speed);
  }
});

it("goes on where the connection broke", async () => {
  const { video, element } = await startVideo(42);
  video.play();
  element.breakOff();
  expect(video.state).toMatchObject({ status: "failed", position: 42_000, playing: false });
  video.play();
  // Whoever leaves now must not lose the place.
  expect(video.state).toMatchObject({ status: "loading", position: 42_000 });
  await expect.poll(() => video.state).toMatchObject({ status: "ready", position: 42_000, playing: true });
});

it("gives a server up that has fallen silent, and does not sound behind the message", async () => {
  const { video, element } = await startVideo(42);
  video.play();
  vi.useFakeTimers({ toFake: ["setTimeout", "clearTimeout"] });
  element.readyState = 2;
  element.dispatchEvent(new Event("waiting"));
  vi.advanceTimersByTime(10_000);
  vi.useRealTimers();
  expect(video.state).toMatchObject({ status: "failed", position: 42_000 });
  expect(element.paused).toBe(true);
});

it("plays a downloaded copy, unless it was paused before that was found", async () => {
  const element = new SilentVideo(() => 120);
  const video = new VideoHolder("https://videos.example/a.mp4", element, async () => new Blob(["a"]));
  video.load(42_000);
  video.play();
  expect(video.state.position).toBe(42_000);
  await expect.poll(() => video.state).toMatchObject({ status: "ready", position: 42_000, playing: true });
  expect(element.src).toMatch(/^blob:/);
  video.load();
  video.play();
  video.pause();
  await expect.poll(() => video.state).toMatchObject({ status: "ready", playing: false });
});

it("plays from the web alone", () => {
  const video = new VideoHolder("file:///videos/a.mp4", new SilentVideo(() => 120));
  video.load();
  expect(video.state.status).toBe("failed");
});
