import { createHash } from "node:crypto";
import { expect, it, vi } from "vitest";
import { startFileService } from "../../../../service/start_file_service";
import { MemoryFiles } from "../../../platform/files/memory_files";
import {
  type DownloadOptions,
  defaultDownloadOptions,
  type HashAlgorithm,
} from "../records/download_options";
import { type Transfer, transferFile } from "./transfer_file";

const tempPath = "unfinished";

async function prepare(options: Partial<DownloadOptions> = {}, values: Partial<Transfer> = {}) {
  const service = await startFileService();
  const files = new MemoryFiles();
  const link = `${service.address}/stand-in/documents/text.pdf`;
  const whole = Buffer.from(await (await fetch(link)).arrayBuffer());
  const transfer = {
    link,
    tempPath,
    totalBytes: whole.length,
    hashFile: null,
    ...values,
    options: { ...defaultDownloadOptions, healthCheckStrategy: "checkSize" as const, ...options },
  };
  const progress: number[] = [];
  const run = (signal = new AbortController().signal, silence?: number) =>
    transferFile(transfer, files, signal, (fraction) => progress.push(fraction), silence);
  const read = async () => Buffer.from(await (await files.read(tempPath))!.arrayBuffer());
  return { ...service, files, whole, progress, run, read };
}

it("goes on where the connection broke", async () => {
  const { behave, run, read, whole, requests, progress } = await prepare();
  await behave({ fileBreaksAt: 300 });
  await expect(run()).rejects.toMatchObject({ errorCode: 8 });
  expect((await read()).length).toBe(300);
  await behave({});
  await run();
  expect(await read()).toEqual(whole);
  expect(requests.at(-1)!.headers.get("range")).toBe("bytes=300-");
  expect(progress.at(-1)).toBeGreaterThan(300 / whole.length);
});

it.each<[string, beginning: number, totalBytes: number | null]>([
  ["of a file that has another length now", 100, 5000],
  ["of a file whose length nobody knows", 100, null],
  ["longer than the file", 5000, 6000],
])("starts anew after a beginning %s", async (_, beginning, totalBytes) => {
  const { files, run, read, whole } = await prepare({ healthCheckStrategy: null }, { totalBytes });
  await files.write(tempPath, new Blob([new Uint8Array(beginning)]));
  await run();
  expect(await read()).toEqual(whole);
});

it("ends where a file grows longer than promised, with nothing of it", async () => {
  const { run, read } = await prepare({ healthCheckStrategy: null }, { totalBytes: 100 });
  await expect(run()).rejects.toMatchObject({ errorCode: 10 });
  expect((await read()).length).toBe(0);
});

it("keeps what has come when the service refuses", async () => {
  const { behave, files, run, read } = await prepare();
  await files.write(tempPath, "beginning");
  await behave({ fileStatus: 503 });
  await expect(run()).rejects.toMatchObject({ errorCode: 10 });
  expect((await read()).length).toBeLessThan(10);
});

it("gives a silent service up, with all that has come", async () => {
  const { behave, files, run } = await prepare();
  await files.write(tempPath, "beginning");
  await behave({ fileSpeed: 0 });
  await expect(run(undefined, 50)).rejects.toMatchObject({ errorCode: undefined });
  expect(await files.read(tempPath)).toBeUndefined();
});

it("goes on with what has come after the browser had frozen the app", async () => {
  const { behave, run, read, whole, files, requests } = await prepare();
  await files.write(tempPath, new Blob([whole.subarray(0, 100)]));
  await behave({ fileSpeed: 0 });
  vi.useFakeTimers({ toFake: ["Date"] });
  const end = run(undefined, 1000);
  vi.setSystemTime(Date.now() + 3_600_000);
  await behave({});
  await end.finally(() => vi.useRealTimers());
  expect(await read()).toEqual(whole);
  expect(requests.at(-1)!.headers.get("range")).toBe("bytes=100-");
});

it("keeps nothing when the device is full", async () => {
  const { files, run } = await prepare();
  const openWriter = files.openWriter.bind(files);
  files.openWriter = async (path) => ({
    ...(await openWriter(path)),
    append() {
      throw new DOMException("The device is full", "QuotaExceededError");
    },
  });
  await expect(run()).rejects.toMatchObject({ errorCode: 11 });
  expect(await files.read(tempPath)).toBeUndefined();
});

const digest = (algorithm: HashAlgorithm, content: Buffer) =>
  createHash(algorithm).update(content).digest("hex").toUpperCase();

it.each<[Partial<DownloadOptions>, digest: HashAlgorithm | null, isKept: boolean]>([
  [{ healthCheckStrategy: "checkHashFile", hashAlgorithm: "sha512" }, "sha512", true],
  [{ healthCheckStrategy: "checkHashFile", hashAlgorithm: "sha1" }, "sha256", false],
  [{ healthCheckStrategy: "checkHashFile" }, "md5", true],
  [{ healthCheckStrategy: "checkHashFile" }, null, false],
  [{ healthCheckStrategy: "both" }, "sha256", true],
  [{ healthCheckStrategy: "both", corruptedFileStrategy: "none" }, "md5", true],
])("looks whether a file is what %o ask for, with a digest by %s", async (options, algorithm, isKept) => {
  const { whole } = await prepare();
  const { run, files } = await prepare(options, { hashFile: algorithm && digest(algorithm, whole) });
  if (isKept) await run();
  else await expect(run()).rejects.toMatchObject({ errorCode: 10 });
  expect((await files.read(tempPath)) !== undefined).toBe(isKept);
});
