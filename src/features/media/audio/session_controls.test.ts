import { expect, it, vi } from "vitest";
import { startSounding } from "../start_sounding";
import { sessionControls } from "./session_controls";
import { startSilentPlayer } from "./start_silent_player";

it("leaves the paused sound where it is while a video plays, and moves it again once it sounds", async () => {
  vi.stubGlobal("navigator", { onLine: true });
  const { player, audio } = await startSilentPlayer();
  const controls = sessionControls(player);
  await player.toggleAudioItemPlayback({ link: "https://sounds.example/sura.mp3", title: "" });
  await expect.poll(() => player.state.status).toBe("playing");
  audio.elapse(100);
  const pauseVideo = vi.fn();
  startSounding(pauseVideo);
  controls.seekBy(10_000);
  controls.seek(0);
  controls.stop();
  expect(player.state).toMatchObject({ status: "paused", position: 100_000 });
  expect(pauseVideo).toHaveBeenCalledOnce();

  await player.play();
  controls.seekBy(10_000);
  expect(player.state.position).toBe(110_000);
});
