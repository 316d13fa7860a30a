import { beforeEach, expect, it, vi } from "vitest";
import type { DatabaseEngine } from "./database_engine";
import { shareEngine } from "./shared_engine";

/** One lock, which its holder gives up by closing its window. */
class OneLock {
  readonly #waiting: (() => unknown)[] = [];

  readonly request = (_name: string, work: () => unknown): Promise<void> => {
    this.#waiting.push(work);
    if (this.#waiting.length === 1) work();
    return Promise.resolve();
  };

  closeOwner(): void {
    this.#waiting.shift();
    this.#waiting[0]?.();
  }
}

let lock: OneLock;
const channels: BroadcastChannel[] = [];

beforeEach(() => {
  lock = new OneLock();
  vi.stubGlobal(
    "BroadcastChannel",
    class extends BroadcastChannel {
      constructor(name: string) {
        super(name);
        channels.push(this);
      }
    },
  );
  return () => {
    for (const channel of channels.splice(0)) channel.close();
    vi.unstubAllGlobals();
  };
});

function openWindow(engine: Partial<DatabaseEngine>) {
  const call = shareEngine(async () => engine as DatabaseEngine, lock as unknown as LockManager);
  const channel = channels.at(-1)!;
  const close = () => {
    channel.close();
    lock.closeOwner();
  };
  return { call, close };
}

const never = () => new Promise<never>(() => {});

it("lets the window that owns the files answer for the others, errors too", async () => {
  openWindow({ listFiles: async () => ["a.db"], close: () => Promise.reject(new Error("no such database")) });
  const second = openWindow({ listFiles: async () => ["its own"] });
  expect(await second.call("listFiles", [])).toEqual(["a.db"]);
  await expect(second.call("close", ["b.db"])).rejects.toThrow("no such database");
});

it("hands over when the owner closes: reads are asked again, a write that had begun fails", async () => {
  const started = vi.fn(never);
  const first = openWindow({ listFiles: never, run: started });
  const run = vi.fn(async () => []);
  const second = openWindow({ listFiles: async () => ["a.db"], run });
  const files = second.call("listFiles", []);
  const write = second.call("run", ["a.db"]);
  await vi.waitFor(() => expect(started).toHaveBeenCalled());
  await new Promise((resolve) => setTimeout(resolve, 20));
  first.close();
  await expect(write).rejects.toThrow("has closed");
  expect(await files).toEqual(["a.db"]);
  expect(run).not.toHaveBeenCalled();
});

it("opens the files again after a failed opening", async () => {
  const open = vi
    .fn<() => Promise<DatabaseEngine>>()
    .mockRejectedValueOnce(new Error("taken"))
    .mockResolvedValue({ listFiles: async () => [] } as Partial<DatabaseEngine> as DatabaseEngine);
  const call = shareEngine(open, lock as unknown as LockManager);
  await expect(call("listFiles", [])).rejects.toThrow("taken");
  expect(await call("listFiles", [])).toEqual([]);
});
