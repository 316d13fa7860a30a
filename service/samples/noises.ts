import { Mp3Encoder } from "@breezystack/lamejs";

const samplesPerSecond = 24_000;
const kilobitsPerSecond = 48;
const bytesPerSecond = (kilobitsPerSecond * 1000) / 8;
const blockSeconds = 24;
const blockCount = 10;

/** Lets through what is slower than a share of the steps: the smaller the share, the deeper the sound. */
function createLowPass(share: number): (value: number) => number {
  let last = 0;
  return (value) => {
    last += (value - last) * share;
    return last;
  };
}

/** Swells that fit into the block, so that it can be repeated. */
const swell = (time: number, count: number) =>
  0.5 - 0.5 * Math.cos((2 * Math.PI * count * time) / blockSeconds);

/** By its name, what makes a sound out of noise: a function of the noise and of the time in seconds. */
const shapes: Readonly<Record<string, () => (noise: number, time: number) => number>> = {
  sea: () => {
    const [deep, high] = [createLowPass(0.02), createLowPass(0.3)];
    return (noise, time) => {
      const wave = swell(time, 3) ** 2;
      return deep(noise) * (1.2 + 2 * wave) + high(noise) * 0.35 * wave;
    };
  },
  rain: () => {
    const [soft, deep] = [createLowPass(0.6), createLowPass(0.05)];
    let drop = 0;
    return (noise) => {
      drop = Math.abs(noise) > 0.9995 ? 1 : drop * 0.985;
      return (soft(noise) - deep(noise)) * (0.22 + 0.5 * drop);
    };
  },
  wind: () => {
    const [low, lower] = [createLowPass(0.06), createLowPass(0.015)];
    return (noise, time) =>
      (low(noise) - lower(noise)) * (0.8 + 1.6 * swell(time, 2) * (0.5 + swell(time, 5)));
  },
};

const made = new Map<string, Blob>();

/** The sea, the rain or the wind, as a computer makes them of noise. */
export function createNoise(name: string): Blob | undefined {
  if (!made.has(name) && Object.hasOwn(shapes, name)) made.set(name, encode(shapes[name]!()));
  return made.get(name);
}

function encode(shape: (noise: number, time: number) => number): Blob {
  // The encoder holds the last second back.
  const samples = Int16Array.from({ length: samplesPerSecond * (blockSeconds + 1) }, (_, place) => {
    const value = shape(Math.random() * 2 - 1, place / samplesPerSecond);
    return 16_000 * Math.max(-1, Math.min(1, value));
  });
  const encoded = new Mp3Encoder(1, samplesPerSecond, kilobitsPerSecond).encodeBuffer(samples);
  const block = encoded.slice(0, blockSeconds * bytesPerSecond);
  return new Blob(Array(blockCount).fill(block), { type: "audio/mpeg" });
}
