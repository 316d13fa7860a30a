import { BrowserFiles } from "./browser_files";

export interface WantedFile {
  readonly path: string;
  readonly content: Blob | string;
}

/** What the worker says when it is done: nothing, or what went wrong. */
export type WriteFailure = Pick<Error, "name" | "message"> | undefined;

/** The browser's private file system for a window. It has a worker write, since no Safari before 26 writes elsewhere. */
export class WindowFiles extends BrowserFiles {
  override write(path: string, content: Blob | string): Promise<void> {
    const worker = new Worker(new URL("./write_worker.ts", import.meta.url), { type: "module" });
    return new Promise<void>((resolve, reject) => {
      worker.onmessage = ({ data: failure }: MessageEvent<WriteFailure>) =>
        failure ? reject(new DOMException(failure.message, failure.name)) : resolve();
      worker.onerror = ({ message }) => reject(new Error(message || "the files' worker did not start"));
      worker.postMessage({ path, content } satisfies WantedFile);
    }).finally(() => worker.terminate());
  }
}
