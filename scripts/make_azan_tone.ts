// Makes the app's own sound for the azan and its reminder: soft bells, twice up and down. It needs ffmpeg.
import { spawnSync } from "node:child_process";
import { fileURLToPath } from "node:url";

const samplesPerSecond = 22_050;
const seconds = 24;
const secondsBetweenBells = 1.5;
/** The bells of one round. */
const pitches = [293.66, 369.99, 440, 587.33, 440, 369.99, 293.66];

/** One bell, so many seconds after it was struck. */
function bell(pitch: number, time: number): number {
  if (time < 0) return 0;
  const overtone = (number: number, loudness: number) =>
    loudness * Math.exp(-number * time) * Math.sin(2 * Math.PI * number * pitch * time);
  return (1 - Math.exp(-60 * time)) * (overtone(1, 1) + overtone(2, 0.35) + overtone(3, 0.12));
}

const samples = Float32Array.from({ length: seconds * samplesPerSecond }, (_, place) => {
  const time = place / samplesPerSecond;
  const bells = [...pitches, ...pitches].map((pitch, index) =>
    bell(pitch, time - index * secondsBetweenBells),
  );
  return 0.4 * bells.reduce((sum, value) => sum + value, 0);
});

const file = fileURLToPath(new URL("../assets/audio/reminder_azan.m4a", import.meta.url));
const input = ["-f", "f32le", "-ar", String(samplesPerSecond), "-ac", "1", "-i", "pipe:0"];
const output = ["-af", `afade=out:st=${seconds - 2}:d=2`, "-b:a", "32k", "-movflags", "+faststart"];
const { status, stderr } = spawnSync("ffmpeg", ["-y", ...input, ...output, file], {
  input: Buffer.from(samples.buffer),
});
if (status !== 0) throw new Error(String(stderr));
