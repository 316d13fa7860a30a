/** What a benchmark measured: it fails when the ratio is above the limit. */
export interface BenchResult {
  name: string;
  ratio: number;
  limit: number;
}
