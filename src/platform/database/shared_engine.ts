import { DatabaseError } from "./database";
import { type CallEngine, callEngine, type DatabaseEngine, type EngineMethod } from "./database_engine";
import { openOnce } from "./open_once";

interface Call {
  readonly method: EngineMethod;
  readonly values: readonly unknown[];
}

/** What the windows tell each other. An owner answers `ask` and says so when it takes over. */
type Message =
  | { readonly kind: "ask" }
  | { readonly kind: "owner"; readonly owner: string }
  | ({ readonly kind: "call"; readonly to: string; readonly from: string; readonly id: number } & Call)
  | { readonly kind: "started"; readonly to: string; readonly id: number }
  | { readonly kind: "value"; readonly to: string; readonly id: number; readonly value: unknown }
  | { readonly kind: "error"; readonly to: string; readonly id: number; readonly message: string };

interface Waiting extends Call {
  readonly resolve: (value: unknown) => void;
  readonly reject: (error: DatabaseError) => void;
  /** The owner has begun with it and may have finished. */
  hasStarted: boolean;
}

/**
 * Only one window can own the database files. It holds a lock, the others send it their calls, and the next one
 * takes over when it closes.
 */
export function shareEngine(open: () => Promise<DatabaseEngine>, locks: LockManager): CallEngine {
  const me = crypto.randomUUID();
  const channel = new BroadcastChannel("databases");
  const send = (message: Message) => channel.postMessage(message);
  const findEngine = openOnce(open);
  const waiting = new Map<number, Waiting>();
  let lastId = 0;
  let owner: string | undefined;

  const run = async ({ method, values }: Call) => callEngine(await findEngine(), method, values);

  const dispatch = (id: number, call: Waiting) => {
    if (owner === undefined) return;
    if (owner === me) {
      waiting.delete(id);
      run(call).then(call.resolve, call.reject);
    } else {
      send({ kind: "call", to: owner, from: me, id, method: call.method, values: call.values });
    }
  };

  const follow = (next: string) => {
    if (next === owner) return;
    owner = next;
    for (const [id, call] of [...waiting]) {
      // Whether a write of the closed window came through is unknown; a second one could double it.
      if (call.hasStarted && call.method === "run") {
        waiting.delete(id);
        call.reject(new DatabaseError("the window that wrote to the database has closed"));
      } else {
        dispatch(id, call);
      }
    }
  };

  const serve = async ({ from: to, id, ...call }: Extract<Message, { kind: "call" }>) => {
    try {
      send({ kind: "started", to, id });
      send({ kind: "value", to, id, value: await run(call) });
    } catch (error) {
      send({ kind: "error", to, id, message: (error as Error).message });
    }
  };

  channel.onmessage = ({ data: message }: MessageEvent<Message>) => {
    if (message.kind === "ask") {
      if (owner === me) send({ kind: "owner", owner: me });
      return;
    }
    if (message.kind === "owner") {
      follow(message.owner);
      return;
    }
    if (message.to !== me) return;
    if (message.kind === "call") {
      void serve(message);
      return;
    }
    const call = waiting.get(message.id);
    if (!call) return;
    if (message.kind === "started") {
      call.hasStarted = true;
      return;
    }
    waiting.delete(message.id);
    if (message.kind === "value") call.resolve(message.value);
    else call.reject(new DatabaseError(message.message));
  };

  void locks.request("databases", () => {
    follow(me);
    send({ kind: "owner", owner: me });
    return new Promise(() => {});
  });
  send({ kind: "ask" });

  return (method, values) =>
    new Promise((resolve, reject) => {
      lastId += 1;
      const call = { method, values, resolve, reject, hasStarted: false };
      waiting.set(lastId, call);
      dispatch(lastId, call);
    });
}
