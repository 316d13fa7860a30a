import { beforeEach, expect, it, vi } from "vitest";
import { serviceRegistry } from "../../../core/registry/service_registry";
import { AudioItemHolder } from "./audio_item_holder";
import { loadAudioProgressByLink, saveAudioProgress } from "./audio_progress";
import { startSilentPlayer } from "./start_silent_player";

const first = { link: "https://sounds.example/first.mp3", title: "دعای عهد" };
const second = { link: "https://sounds.example/second.mp3", title: "زیارت آل یاسین" };

beforeEach(() => {
  serviceRegistry.clear();
  vi.stubGlobal("navigator", { onLine: true });
});

it("shows how its item was left, then follows the player while that holds the item", async () => {
  const { player, audio } = await startSilentPlayer();
  await saveAudioProgress(first.link, {});
  await saveAudioProgress(first.link, { position: 120_000, speed: 1.5, totalDuration: 600_000 });
  const holder = new AudioItemHolder(player, first.link);
  const left = { status: "stopped", position: 120_000, speed: 1.5, duration: 600_000 };
  await expect.poll(() => holder.state).toMatchObject(left);

  await player.toggleAudioItemPlayback(second);
  await expect.poll(() => player.state.status).toBe("playing");
  audio.elapse(30);
  holder.seek(5000);
  holder.seekBy(10_000);
  expect([holder.state, player.state.position]).toMatchObject([left, 30_000]);

  const shown: number[] = [];
  holder.subscribe(() => shown.push(holder.state.position));
  await holder.toggle(first);
  await expect.poll(() => holder.state).toMatchObject({ ...left, status: "playing" });
  audio.elapse(7.5);
  holder.seekBy(10_000);
  expect(holder.state.position).toBe(137_000);
  // It never jumped to the start while the sound was loading.
  expect(Math.min(...shown)).toBe(120_000);

  await player.toggleAudioItemPlayback(second);
  expect(holder.state).toMatchObject({ ...left, position: 137_000 });
  await holder.toggle(first);
  await expect.poll(() => holder.state.status).toBe("playing");
  player.stopAudioPlayback();
  expect(holder.state).toMatchObject({ status: "stopped", position: 0 });
});

it("knows the place and the length of a sound that waits for the line, also in a view that opens meanwhile", async () => {
  const { player, audio } = await startSilentPlayer();
  await player.toggleAudioItemPlayback(first);
  await expect.poll(() => player.state.status).toBe("playing");
  audio.elapse(42);
  vi.stubGlobal("navigator", { onLine: false });
  audio.breakOff();
  const holder = new AudioItemHolder(player, first.link);
  holder.seekBy(10_000);
  expect(holder.state).toMatchObject({ status: "waiting", position: 52_000, duration: 600_000 });
});

it.each([
  [1, [1.5, 2, 1, 1.5]],
  [0.5, [1, 1.5, 2, 1]],
])("goes from the speed %d to %j", async (stored, speeds) => {
  const { player } = await startSilentPlayer();
  await saveAudioProgress(first.link, {});
  await saveAudioProgress(first.link, { speed: stored });
  const holder = new AudioItemHolder(player, first.link);
  await expect.poll(() => holder.state.speed).toBe(stored);
  const passed = speeds.map(() => {
    holder.cycleSpeed();
    return holder.state.speed;
  });
  expect(passed).toEqual(speeds);
  expect((await loadAudioProgressByLink(first.link))?.speed).toBe(speeds.at(-1));
});

it("plays a sound for the first time at the speed that was chosen before, and keeps that", async () => {
  const { player } = await startSilentPlayer(() => new Promise((resolve) => setTimeout(resolve, 10, 600)));
  const holder = new AudioItemHolder(player, first.link);
  holder.cycleSpeed();
  await holder.toggle(first);
  await expect.poll(() => player.state).toMatchObject({ status: "playing", speed: 1.5 });
  expect(holder.state.speed).toBe(1.5);
  await expect.poll(async () => (await loadAudioProgressByLink(first.link))?.speed).toBe(1.5);
});

it("measures a sound that was not played, and gives up on one that can't be", async () => {
  const { player } = await startSilentPlayer((address) => (address === first.link ? 95 : undefined));
  await saveAudioProgress(first.link, {});
  await saveAudioProgress(first.link, { totalDuration: 900 });
  const holders = [first, second].map(({ link }) => new AudioItemHolder(player, link));
  await Promise.all(holders.map((holder) => holder.measure()));
  expect(holders.map(({ state }) => [state.duration, state.measures])).toEqual([
    [95_000, false],
    [undefined, false],
  ]);
});
