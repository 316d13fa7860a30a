export const runs = 31;

/** The median time in milliseconds of each piece of work; they take turns, so that a busy moment hits all. */
export function medianTimes(...works: (() => number)[]): number[] {
  const times: number[][] = works.map(() => []);
  let sum = 0;
  for (let run = 0; run < runs; run += 1) {
    for (const [index, work] of works.entries()) {
      const start = performance.now();
      sum += work();
      times[index]!.push(performance.now() - start);
    }
  }
  if (Number.isNaN(sum)) throw new Error("A date came out wrong");
  return times.map((all) => all.sort((a, b) => a - b)[runs >> 1]!);
}
