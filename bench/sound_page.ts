import { downloadManager, findDownloadedFile } from "../src/features/downloads";
import { audioPlayer } from "../src/features/media";
import { registerCoreServices } from "../src/start/register_core_services";

const rounds = 31;
const link = new URL("/stand-in/sounds/600/bench.mp3", location.href).href;

/** Milliseconds until a bare element plays the file. */
async function timeBareElement(file: File): Promise<number> {
  const start = performance.now();
  const audio = new Audio(URL.createObjectURL(file));
  await new Promise((resolve) => {
    audio.addEventListener("playing", resolve);
    void audio.play();
  });
  const time = performance.now() - start;
  URL.revokeObjectURL(audio.src);
  audio.removeAttribute("src");
  audio.load();
  return time;
}

/** Milliseconds from a tap on play until the app's player plays. */
async function timePlayer(): Promise<number> {
  const player = audioPlayer();
  const start = performance.now();
  await new Promise<void>((resolve) => {
    const unsubscribe = player.subscribe(() => {
      if (player.state.status !== "playing") return;
      unsubscribe();
      resolve();
    });
    void player.toggleAudioItemPlayback({ link, title: "" });
  });
  const time = performance.now() - start;
  player.stopAudioPlayback();
  return time;
}

/** How much longer the player takes than a bare element, in the middle of several rounds. */
async function measureStart(): Promise<number> {
  await registerCoreServices();
  await downloadManager().startDownloadTask({ link });
  const file = (await findDownloadedFile(link))!;
  const ratios: number[] = [];
  for (let round = 0; round < rounds; round += 1) {
    const bare = await timeBareElement(file);
    ratios.push((await timePlayer()) / bare);
  }
  return ratios.sort((a, b) => a - b)[rounds >> 1]!;
}

declare global {
  interface Window {
    measureStart: typeof measureStart;
  }
}

window.measureStart = measureStart;
