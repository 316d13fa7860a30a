import type { CallEngine } from "../src/platform/database/database_engine";

export const benchFile = "bench.db";

const reads = 1000;
const atOnce = 20;
const lastVerse = 6236;

/** The mean time of reading one verse by its key, in milliseconds. A list asks for about so many at once. */
export async function timeReads(call: CallEngine): Promise<number> {
  const read = (number: number) => {
    const verse = 1 + ((number * 997) % lastVerse);
    return call("query", [benchFile, "read", "SELECT * FROM verse WHERE id = ?", [verse]]);
  };
  const start = performance.now();
  for (let done = 0; done < reads; done += atOnce) {
    await Promise.all(Array.from({ length: atOnce }, (_, index) => read(done + index)));
  }
  return (performance.now() - start) / reads;
}
