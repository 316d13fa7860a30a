import { createMD5, createSHA1, createSHA256, createSHA512 } from "hash-wasm";
import type { DownloadOptions, HashAlgorithm } from "../records/download_options";

const hashers = { md5: createMD5, sha1: createSHA1, sha256: createSHA256, sha512: createSHA512 };

export interface ExpectedFile {
  readonly totalBytes: number | null;
  readonly hashFile: string | null;
  readonly options: DownloadOptions;
}

/** Whether a file is what its options ask for. */
export async function checkDownloadHealth(file: Blob, expected: ExpectedFile): Promise<boolean> {
  const { healthCheckStrategy: strategy, hashAlgorithm } = expected.options;
  const hasSize = expected.totalBytes === null || file.size === expected.totalBytes;
  if (strategy === "checkSize") return hasSize;
  if (strategy === "checkHashFile") return hasDigest(file, expected.hashFile, hashAlgorithm ?? "md5");
  if (strategy === "both") return hasSize && hasDigest(file, expected.hashFile, hashAlgorithm ?? "sha256");
  return true;
}

async function hasDigest(file: Blob, digest: string | null, algorithm: HashAlgorithm): Promise<boolean> {
  if (digest === null) return false;
  const hasher = await hashers[algorithm]();
  const reader = file.stream().getReader();
  for (let piece = await reader.read(); !piece.done; piece = await reader.read()) hasher.update(piece.value);
  return hasher.digest("hex") === digest.trim().toLowerCase();
}
