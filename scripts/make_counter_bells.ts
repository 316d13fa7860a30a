// Makes the bells of the counters, one file a milestone: more strokes, the further one has counted.
import { mkdirSync, writeFileSync } from "node:fs";
import { fileURLToPath } from "node:url";
import { Mp3Encoder } from "@breezystack/lamejs";
import { milestones } from "../src/features/dhikr/counter/milestones";

const samplesPerSecond = 16_000;
const strokeSeconds = 0.35;
const fadingSeconds = 0.9;

/** A struck bowl: its overtones fade before it does. */
const partials = [
  { ratio: 1, loudness: 1, fading: 4 },
  { ratio: 2.76, loudness: 0.35, fading: 7 },
  { ratio: 5.4, loudness: 0.12, fading: 12 },
];

function ring(strokes: number): Int16Array {
  const seconds = strokeSeconds * (strokes - 1) + fadingSeconds;
  return Int16Array.from({ length: seconds * samplesPerSecond }, (_, place) => {
    const time = place / samplesPerSecond;
    let sound = 0;
    for (let stroke = 0; stroke < strokes; stroke += 1) {
      const since = time - stroke * strokeSeconds;
      if (since < 0) break;
      for (const { ratio, loudness, fading } of partials)
        sound += loudness * Math.exp(-fading * since) * Math.sin(2 * Math.PI * 659 * ratio * since);
    }
    return 9000 * sound * Math.min(1, (seconds - time) * 20);
  });
}

const folder = fileURLToPath(new URL("../assets/audio/", import.meta.url));
mkdirSync(folder, { recursive: true });
for (const milestone of milestones) {
  const encoder = new Mp3Encoder(1, samplesPerSecond, 48);
  const strokes = milestone < 100 ? 1 : milestone < 1000 ? 2 : 3;
  const parts = [encoder.encodeBuffer(ring(strokes)), encoder.flush()];
  writeFileSync(`${folder}number_${milestone}.mp3`, Buffer.concat(parts.map((part) => Buffer.from(part))));
}
