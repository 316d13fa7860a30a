import { DatabaseError } from "./database";
import { type DatabaseEngine, type EngineMethod, remoteEngine } from "./database_engine";

export interface WorkerCall {
  readonly id: number;
  readonly method: EngineMethod;
  readonly values: readonly unknown[];
}

export type WorkerAnswer =
  { readonly id: number; readonly value: unknown } | { readonly id: number; readonly error: string };

interface Waiting {
  readonly resolve: (value: unknown) => void;
  readonly reject: (error: DatabaseError) => void;
}

const createWorker = () => new Worker(new URL("./database_worker.ts", import.meta.url), { type: "module" });

/** The engine in a worker of this window. The worker starts with the first call, and anew after a failed start. */
export function openWorkerEngine(create: () => Worker = createWorker): DatabaseEngine {
  const waiting = new Map<number, Waiting>();
  /** Calls of the same moment travel in one message: a message takes longer than most reads. */
  let unsent: WorkerCall[] = [];
  let lastId = 0;
  let worker: Worker | undefined;

  const settle = (answer: WorkerAnswer) => {
    const call = waiting.get(answer.id);
    waiting.delete(answer.id);
    if ("error" in answer) call?.reject(new DatabaseError(answer.error));
    else call?.resolve(answer.value);
  };

  const end = (error: string) => {
    worker?.terminate();
    worker = undefined;
    for (const id of [...waiting.keys()]) settle({ id, error });
  };

  const startWorker = () => {
    const started = create();
    started.onmessage = ({ data: answers }: MessageEvent<WorkerAnswer[]>) => answers.forEach(settle);
    started.onerror = ({ message }) => end(message || "the database worker did not start");
    // Asks the browser not to clear the files when space runs short.
    void navigator.storage?.persist?.();
    return started;
  };

  const send = () => {
    const calls = unsent;
    unsent = [];
    try {
      worker ??= startWorker();
      worker.postMessage(calls);
    } catch (error) {
      for (const { id } of calls) settle({ id, error: (error as Error).message });
    }
  };

  // A window that is long out of sight stands still, worker and all. The others need the files that it owns.
  globalThis.document?.addEventListener("freeze", () => end("the window was frozen"));

  return remoteEngine(
    (method, values) =>
      new Promise((resolve, reject) => {
        lastId += 1;
        waiting.set(lastId, { resolve, reject });
        unsent.push({ id: lastId, method, values });
        if (unsent.length === 1) queueMicrotask(send);
      }),
  );
}
