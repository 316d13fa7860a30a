import { onSleep } from "../window_sleep/window_sleep";
import type { SettingsChange, SettingsStorage, SettingsValue } from "./settings_storage";

/** The window gets this event when the browser has closed what it keeps for the app, the private files included. */
export const storageClosed = "storageclosed";

const databaseName = "settings";
const valuesStore = "values";
const keysStore = "keys";
const cipher = "AES-GCM";
const strict: IDBTransactionOptions = { durability: "strict" };

interface Encrypted {
  readonly nonce: Uint8Array<ArrayBuffer>;
  readonly data: ArrayBuffer;
}

/**
 * Values in IndexedDB. The secret ones are encrypted with a key that the browser keeps and never hands out;
 * where the browser offers no cryptography (a page without https) they end with the window.
 */
export class BrowserSettingsStorage implements SettingsStorage {
  readonly #secretKeys: ReadonlySet<string>;
  readonly #unstored = new Map<string, SettingsValue>();
  readonly #channel = new BroadcastChannel("settings");
  #database: Promise<IDBDatabase> | undefined;
  #secretKey: Promise<CryptoKey> | undefined;
  #last: Promise<unknown> = Promise.resolve();

  constructor(secretKeys: Iterable<string>) {
    this.#secretKeys = new Set(secretKeys);
  }

  readAll(): Promise<Map<string, SettingsValue>> {
    return this.#inOrder(async () => {
      // Making the database takes its time, for which a first start needn't wait.
      const databases = await indexedDB.databases?.();
      if (databases && !databases.some(({ name }) => name === databaseName)) return new Map();
      const [keys, values] = await this.#read(valuesStore, (store) => [store.getAllKeys(), store.getAll()]);
      const read = keys!.map(async (key, place) => {
        const value = await this.#decrypt(String(key), values![place]);
        return value === undefined ? [] : [[String(key), value] as const];
      });
      return new Map((await Promise.all(read)).flat());
    });
  }

  read(key: string): Promise<SettingsValue | undefined> {
    return this.#inOrder(async () => {
      const [stored] = await this.#read(valuesStore, (store) => [store.get(key)]);
      return this.#unstored.get(key) ?? this.#decrypt(key, stored);
    });
  }

  write(key: string, value: SettingsValue): Promise<void> {
    return this.#inOrder(async () => {
      const secret = this.#secretKeys.has(key);
      if (secret && !globalThis.crypto?.subtle) {
        this.#unstored.set(key, value);
        return;
      }
      const stored = secret ? await this.#encrypt(key, value) : value;
      await this.#write(valuesStore, (store) => store.put(stored, key));
      this.#channel.postMessage(key);
    });
  }

  update(key: string, change: SettingsChange): Promise<SettingsValue> {
    return this.#inOrder(async () => {
      const value = await this.#replace(valuesStore, key, change);
      this.#channel.postMessage(key);
      return value;
    });
  }

  remove(key: string): Promise<void> {
    return this.#inOrder(async () => {
      this.#unstored.delete(key);
      await this.#write(valuesStore, (store) => store.delete(key));
      this.#channel.postMessage(key);
    });
  }

  /**
   * A window that stands still may get messages all the same. What it would read then never ends and keeps the others
   * from writing, so it waits until the window is back.
   */
  onChangedElsewhere(listener: (key: string) => void): void {
    let missed: Set<string> | undefined;
    this.#channel.onmessage = ({ data: key }) => (missed ? missed.add(key) : listener(key));
    onSleep(async (awake) => {
      const keys = new Set<string>();
      missed = keys;
      await awake;
      missed = undefined;
      for (const key of keys) listener(key);
    });
  }

  /** One after the other: encrypting takes its time, and the later of two writes must win. */
  #inOrder<T>(work: () => Promise<T>): Promise<T> {
    const result = this.#last.then(work, work);
    this.#last = result;
    return result;
  }

  /**
   * All transactions end with a commit. One that waits for its page would do so for ever once the user has left that,
   * and keep every other window from opening.
   */
  async #read<Result>(from: string, ask: (store: IDBObjectStore) => IDBRequest<Result>[]): Promise<Result[]> {
    const transaction = (await this.#open()).transaction(from);
    const requests = ask(transaction.objectStore(from));
    transaction.commit();
    return untilClosed(transaction.db, Promise.all(requests.map(finished)));
  }

  async #write(to: string, change: (store: IDBObjectStore) => void): Promise<void> {
    const transaction = (await this.#open()).transaction(to, "readwrite", strict);
    change(transaction.objectStore(to));
    transaction.commit();
    await committed(transaction);
  }

  /** Puts into a value's place what `change` makes of it. A page that is left meanwhile does it when it is back. */
  async #replace<Stored, Value>(
    within: string,
    key: string,
    change: (stored: Stored | undefined) => Value,
  ): Promise<Value> {
    const transaction = (await this.#open()).transaction(within, "readwrite", strict);
    const store = transaction.objectStore(within);
    let value: Value;
    let back: Promise<void> | undefined;
    const stopListening = onSleep((awake) => {
      stopListening();
      back = awake;
      transaction.abort();
    });
    const request = store.get(key);
    request.onsuccess = () => {
      stopListening();
      value = change(request.result);
      store.put(value, key);
      transaction.commit();
    };
    try {
      await committed(transaction);
      return value!;
    } catch (error) {
      if (!back) throw error;
    } finally {
      stopListening();
    }
    await back;
    return this.#replace(within, key, change);
  }

  #open(): Promise<IDBDatabase> {
    this.#database ??= new Promise<IDBDatabase>((resolve, reject) => {
      const request = indexedDB.open(databaseName, 1);
      request.onupgradeneeded = () => {
        request.result.createObjectStore(valuesStore);
        request.result.createObjectStore(keysStore);
      };
      request.onsuccess = () => {
        request.result.onclose = () => {
          this.#database = undefined;
          dispatchEvent(new Event(storageClosed));
        };
        resolve(request.result);
      };
      request.onerror = () => reject(request.error);
    }).catch((error) => {
      this.#database = undefined;
      throw error;
    });
    return this.#database;
  }

  #findSecretKey(): Promise<CryptoKey> {
    this.#secretKey ??= this.#loadSecretKey().catch((error) => {
      this.#secretKey = undefined;
      throw error;
    });
    return this.#secretKey;
  }

  async #loadSecretKey(): Promise<CryptoKey> {
    const [stored] = await this.#read<CryptoKey | undefined>(keysStore, (store) => [store.get(cipher)]);
    if (stored) return stored;
    const made = await crypto.subtle.generateKey({ name: cipher, length: 256 }, false, [
      "encrypt",
      "decrypt",
    ]);
    // Another window may have stored its own meanwhile: the first one stays.
    return this.#replace<CryptoKey, CryptoKey>(keysStore, cipher, (earlier) => earlier ?? made);
  }

  async #encrypt(key: string, value: SettingsValue): Promise<Encrypted> {
    const nonce = crypto.getRandomValues(new Uint8Array(12));
    const text = new TextEncoder().encode(JSON.stringify(value));
    const data = await crypto.subtle.encrypt(secretFor(key, nonce), await this.#findSecretKey(), text);
    return { nonce, data };
  }

  async #decrypt(key: string, stored: unknown): Promise<SettingsValue | undefined> {
    if (!this.#secretKeys.has(key)) return stored as SettingsValue | undefined;
    try {
      const { nonce, data } = stored as Encrypted;
      const text = await crypto.subtle.decrypt(secretFor(key, nonce), await this.#findSecretKey(), data);
      return JSON.parse(new TextDecoder().decode(text));
    } catch {
      return undefined;
    }
  }
}

/** The name of a value takes part in its encryption, so that one secret cannot stand in another's place. */
const secretFor = (key: string, nonce: Uint8Array<ArrayBuffer>): AesGcmParams => ({
  name: cipher,
  iv: nonce,
  additionalData: new TextEncoder().encode(key),
});

const finished = <T>(request: IDBRequest<T>): Promise<T> =>
  new Promise((resolve, reject) => {
    request.onsuccess = () => resolve(request.result);
    request.onerror = () => reject(request.error);
  });

const committed = (transaction: IDBTransaction): Promise<void> =>
  untilClosed(
    transaction.db,
    new Promise((resolve, reject) => {
      transaction.oncomplete = () => resolve();
      transaction.onabort = () => reject(transaction.error);
    }),
  );

/** What begins while the browser closes the database, as on a full phone, hears of nothing but that. */
async function untilClosed<Result>(database: IDBDatabase, work: Promise<Result>): Promise<Result> {
  let fail: () => void;
  const closed = new Promise<never>((_, reject) => {
    fail = () => reject(new DOMException("The browser has closed the database", "AbortError"));
  });
  database.addEventListener("close", fail!);
  try {
    return await Promise.race([work, closed]);
  } finally {
    database.removeEventListener("close", fail!);
  }
}
