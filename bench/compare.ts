const rounds = 21;

/** How much longer one work takes than another, in the middle of several rounds. */
export async function compare(work: () => Promise<unknown>, other: () => Promise<unknown>): Promise<number> {
  const time = async (run: () => Promise<unknown>) => {
    const start = performance.now();
    await run();
    return performance.now() - start;
  };
  const ratios: number[] = [];
  for (let round = 0; round < rounds; round += 1) ratios.push((await time(work)) / (await time(other)));
  return ratios.sort((a, b) => a - b)[rounds >> 1]!;
}

export const nextPicture = () =>
  new Promise((resolve) => {
    const { port1, port2 } = new MessageChannel();
    port1.onmessage = resolve;
    requestAnimationFrame(() => port2.postMessage(undefined));
  });
