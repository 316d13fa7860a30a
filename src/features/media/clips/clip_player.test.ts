import { expect, it, vi } from "vitest";
import { SilentAudio } from "../audio/silent_audio";
import { ClipPlayer } from "./clip_player";

class SilentClip extends SilentAudio {
  loop = false;
}

it("goes on with a clip or begins it anew, and tells which one sounds", async () => {
  const audio = new SilentClip(() => 10);
  const player = new ClipPlayer(audio);
  const voice = new Blob(["voice"]);
  await player.play(voice);
  await expect.poll(() => audio.duration).toBe(10);
  audio.elapse(4);
  player.pause();
  expect(player.state).toEqual({ clip: voice, playing: false, position: 4000 });
  await player.play(voice);
  expect(player.state).toEqual({ clip: voice, playing: true, position: 4000 });
  await player.play(voice, { fromStart: true, loops: true });
  expect([player.state.position, audio.loop]).toEqual([0, true]);
  await player.play("https://sounds.example/dhikr.mp3");
  expect(player.state).toMatchObject({ clip: "https://sounds.example/dhikr.mp3", position: 0 });
});

it("says when a clip can't be played, and lets it be tried again", async () => {
  const audio = new SilentClip(() => 10);
  const onFailure = vi.fn();
  const player = new ClipPlayer(audio, onFailure);
  vi.spyOn(audio, "play").mockRejectedValueOnce(new DOMException("", "NotSupportedError"));
  await player.play("https://sounds.example/gone.mp3");
  expect(onFailure).toHaveBeenCalledOnce();
  expect(player.state).toMatchObject({ playing: false });
  await player.play("https://sounds.example/gone.mp3");
  expect(player.state.playing).toBe(true);
});
