import type { SettingsChange, SettingsStorage, SettingsValue } from "./settings_storage";

const databaseName = "settings";
const valuesStore = "values";
const keysStore = "keys";
const cipher = "AES-GCM";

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
      const store = (await this.#open()).transaction(valuesStore).objectStore(valuesStore);
      const [keys, values] = await Promise.all([finished(store.getAllKeys()), finished(store.getAll())]);
      const read = keys.map(async (key, place) => {
        const value = await this.#decrypt(String(key), values[place]);
        return value === undefined ? [] : [[String(key), value] as const];
      });
      return new Map((await Promise.all(read)).flat());
    });
  }

  read(key: string): Promise<SettingsValue | undefined> {
    return this.#inOrder(async () => {
      const store = (await this.#open()).transaction(valuesStore).objectStore(valuesStore);
      return this.#unstored.get(key) ?? this.#decrypt(key, await finished(store.get(key)));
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
      await this.#change(key, (store) => {
        store.put(stored, key);
        store.transaction.commit();
      });
    });
  }

  update(key: string, change: SettingsChange): Promise<SettingsValue> {
    return this.#inOrder(async () => {
      let value: SettingsValue = "";
      await this.#change(key, (store) => {
        const request = store.get(key);
        request.onsuccess = () => {
          value = change(request.result);
          store.put(value, key);
          store.transaction.commit();
        };
      });
      return value;
    });
  }

  remove(key: string): Promise<void> {
    return this.#inOrder(() => {
      this.#unstored.delete(key);
      return this.#change(key, (store) => {
        store.delete(key);
        store.transaction.commit();
      });
    });
  }

  /**
   * A window that the browser has frozen, long out of sight, still gets messages. What it would read then never ends and
   * keeps the others from writing, so it waits until the window is back.
   */
  onChangedElsewhere(listener: (key: string) => void): void {
    let missed: Set<string> | undefined;
    this.#channel.onmessage = ({ data: key }) => (missed ? missed.add(key) : listener(key));
    document.addEventListener("freeze", () => {
      missed = new Set();
    });
    document.addEventListener("resume", () => {
      const keys = missed ?? [];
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

  /** The change ends with a commit, so that it also holds when the page ends now. */
  async #change(key: string, change: (store: IDBObjectStore) => void): Promise<void> {
    const transaction = (await this.#open()).transaction(valuesStore, "readwrite", { durability: "strict" });
    change(transaction.objectStore(valuesStore));
    await committed(transaction);
    this.#channel.postMessage(key);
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
    const database = await this.#open();
    const stored = await finished(database.transaction(keysStore).objectStore(keysStore).get(cipher));
    if (stored) return stored;
    const made = await crypto.subtle.generateKey({ name: cipher, length: 256 }, false, [
      "encrypt",
      "decrypt",
    ]);
    // Another window may have stored its own meanwhile: the first one stays.
    const transaction = database.transaction(keysStore, "readwrite", { durability: "strict" });
    const store = transaction.objectStore(keysStore);
    const earlier = await finished(store.get(cipher));
    if (!earlier) store.put(made, cipher);
    await committed(transaction);
    return earlier ?? made;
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
  new Promise((resolve, reject) => {
    transaction.oncomplete = () => resolve();
    transaction.onabort = () => reject(transaction.error);
  });
