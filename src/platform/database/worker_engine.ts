import { canKeepFiles } from "../files/can_keep_files";
import { onSleep } from "../window_sleep/window_sleep";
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
  readonly call: WorkerCall;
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
  let isAsleep = false;
  /** In a private window of Safari, for one, the databases are nowhere but in the worker, and end with it. */
  let hasFiles = true;

  const settle = (answer: WorkerAnswer) => {
    const waited = waiting.get(answer.id);
    waiting.delete(answer.id);
    if ("error" in answer) waited?.reject(new DatabaseError(answer.error));
    else waited?.resolve(answer.value);
  };

  const endWorker = () => {
    worker?.terminate();
    worker = undefined;
  };

  const startWorker = () => {
    const started = create();
    started.onmessage = ({ data: answers }: MessageEvent<WorkerAnswer[]>) => answers.forEach(settle);
    started.onerror = ({ message }) => {
      endWorker();
      for (const id of [...waiting.keys()])
        settle({ id, error: message || "the database worker did not start" });
    };
    void canKeepFiles().then((canKeep) => {
      hasFiles = canKeep;
    });
    // Asks the browser not to clear the files when space runs short.
    void navigator.storage?.persist?.();
    return started;
  };

  const send = () => {
    if (isAsleep) return;
    const calls = unsent;
    unsent = [];
    try {
      worker ??= startWorker();
      worker.postMessage(calls);
    } catch (error) {
      for (const { id } of calls) settle({ id, error: (error as Error).message });
    }
  };

  // The worker would stand still with its window, and keep the files that it owns from the others.
  onSleep(async (awake) => {
    if (!hasFiles) return;
    isAsleep = true;
    endWorker();
    for (const [id, { call }] of [...waiting]) {
      // Whether a write came through is unknown; a second one could double it.
      if (call.method !== "run" || unsent.includes(call)) continue;
      settle({ id, error: "the window was left while it wrote to the database" });
    }
    unsent = [...waiting.values()].map(({ call }) => call);
    await awake;
    isAsleep = false;
    if (unsent.length > 0) send();
  });

  return remoteEngine(
    (method, values) =>
      new Promise((resolve, reject) => {
        lastId += 1;
        const call = { id: lastId, method, values };
        waiting.set(lastId, { call, resolve, reject });
        unsent.push(call);
        if (unsent.length === 1) queueMicrotask(send);
      }),
  );
}
