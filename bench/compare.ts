import { median } from "./median";

/** The first rounds also load code and fonts. */
const warmUps = 4;

export const pause = (time: number) => new Promise((resolve) => setTimeout(resolve, time));

/** The milliseconds that a work takes. */
export async function time(work: () => Promise<unknown>): Promise<number> {
  const start = performance.now();
  await work();
  return performance.now() - start;
}

/** How much longer one time is than another, in the middle of several rounds. They take turns. */
export async function compareTimes(
  measure: () => Promise<number>,
  measureOther: () => Promise<number>,
  rounds = 21,
): Promise<number> {
  const ratios: number[] = [];
  for (let round = -warmUps; round < rounds; round += 1) {
    const ratio = (await measure()) / (await measureOther());
    if (round >= 0) ratios.push(ratio);
  }
  return median(ratios);
}

/** How much longer one work takes than another. */
export const compare = (work: () => Promise<unknown>, other: () => Promise<unknown>): Promise<number> =>
  compareTimes(
    () => time(work),
    () => time(other),
  );

export const nextPicture = () =>
  new Promise((resolve) => {
    const { port1, port2 } = new MessageChannel();
    port1.onmessage = resolve;
    requestAnimationFrame(() => port2.postMessage(undefined));
  });
