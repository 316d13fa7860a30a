import { Mp3Encoder } from "@breezystack/lamejs";

const samplesPerSecond = 16_000;
const kilobitsPerSecond = 32;
const bytesPerSecond = (kilobitsPerSecond * 1000) / 8;
/** So much of the encoder's output fills whole frames. Repeated, it sounds on without a seam. */
const blockSeconds = 9;

const blocks = new Map<number, Blob>();

/** An MP3 of any length with one beep a second. The name sets its pitch, so that two of them can be told apart. */
export function createTestTone(seconds: number, name: string): Blob {
  const step = [...name].reduce((sum, letter) => sum + letter.codePointAt(0)!, 0) % 13;
  const block = blocks.get(step) ?? encodeBlock(330 * 2 ** (step / 12));
  blocks.set(step, block);
  const count = Math.ceil(seconds / blockSeconds);
  return new Blob(Array(count).fill(block)).slice(0, seconds * bytesPerSecond, "audio/mpeg");
}

function encodeBlock(pitch: number): Blob {
  // The encoder holds the last second back.
  const samples = Int16Array.from({ length: samplesPerSecond * (blockSeconds + 1) }, (_, place) => {
    const time = place / samplesPerSecond;
    const loudness = Math.max(0, 1 - (time % 1) * 4);
    return 9000 * loudness * Math.sin(2 * Math.PI * pitch * time);
  });
  const encoded = new Mp3Encoder(1, samplesPerSecond, kilobitsPerSecond).encodeBuffer(samples);
  return new Blob([encoded.slice(0, blockSeconds * bytesPerSecond)]);
}
