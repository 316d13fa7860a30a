import { BrowserSettingsStorage } from "../../platform/settings_storage/browser_settings_storage";
import type {
  SettingsChange,
  SettingsStorage,
  SettingsValue,
} from "../../platform/settings_storage/settings_storage";
import type { SettingsKey } from "./settings_keys";

/** Tokens and personal data, which are stored encrypted. */
const secretKeys: readonly SettingsKey[] = [
  "AccessToken_1",
  "AccessToken_2",
  "RefreshToken_1",
  "RefreshToken_2",
  "user",
  "nationalCode",
  "landlinePhone",
  "birthday",
  "CAMPAIGN_COUNTER_MQTT_CONFIG",
  "SECRET_FORM_DRAFTS",
];

/** The app's small persistent values. Reads are served from memory; a value of another type counts as absent. */
export class SettingsStore {
  readonly #storage: SettingsStorage;
  readonly #values: Map<string, SettingsValue>;
  /** This window's last change of each key. */
  readonly #changes = new Map<SettingsKey, { isStored: boolean }>();
  /** Of values that several windows change: what of this window isn't stored yet. */
  readonly #updates = new Map<SettingsKey, SettingsChange[]>();
  readonly #followers = new Set<{ key: SettingsKey; listener: () => void }>();

  private constructor(storage: SettingsStorage, values: Map<string, SettingsValue>) {
    this.#storage = storage;
    this.#values = values;
  }

  static async open(
    storage: SettingsStorage = new BrowserSettingsStorage(secretKeys),
  ): Promise<SettingsStore> {
    const store = new SettingsStore(storage, await storage.readAll());
    storage.onChangedElsewhere((key) => {
      store.#changes.delete(key as SettingsKey);
      void store.reload(key as SettingsKey);
    });
    return store;
  }

  has(key: SettingsKey): boolean {
    return this.#values.has(key);
  }

  /** A value of any type. */
  read(key: SettingsKey): SettingsValue | undefined {
    return this.#values.get(key);
  }

  readText(key: SettingsKey): string | undefined {
    const value = this.#values.get(key);
    return typeof value === "string" ? value : undefined;
  }

  readNumber(key: SettingsKey): number | undefined {
    const value = this.#values.get(key);
    return typeof value === "number" ? value : undefined;
  }

  readFlag(key: SettingsKey): boolean | undefined {
    const value = this.#values.get(key);
    return typeof value === "boolean" ? value : undefined;
  }

  readTexts(key: SettingsKey): readonly string[] | undefined {
    const value = this.#values.get(key);
    return Array.isArray(value) ? value : undefined;
  }

  /** In memory at once; the promise fails when the value could not be stored. */
  write(key: SettingsKey, value: SettingsValue): Promise<void> {
    const kept = typeof value === "object" ? [...value] : value;
    this.#values.set(key, kept);
    return this.#follow(key, this.#storage.write(key, kept));
  }

  /**
   * Changes a value that other windows may change at the same time, such as a count: none of the changes is lost. In
   * memory at once; what could not be stored goes along with the next change.
   */
  async update(key: SettingsKey, change: SettingsChange): Promise<void> {
    const updates = this.#updates.get(key) ?? [];
    this.#updates.set(key, updates);
    updates.push(change);
    this.#values.set(key, change(this.#values.get(key)));
    const last = this.#changes.get(key);
    let taken = 0;
    const stored = await this.#storage.update(key, (value) => {
      taken = updates.length;
      return applyAll(updates, value)!;
    });
    updates.splice(0, taken);
    if (this.#changes.get(key) === last) this.#values.set(key, applyAll(updates, stored)!);
  }

  remove(key: SettingsKey): Promise<void> {
    this.#values.delete(key);
    return this.#follow(key, this.#storage.remove(key));
  }

  /** Tries again what could not be stored. Fails while the phone has no room for it. */
  async storeAgain(
    keys: Iterable<SettingsKey> = new Set([...this.#changes.keys(), ...this.#updates.keys()]),
  ): Promise<void> {
    const isUnstored = (key: SettingsKey) => this.#changes.get(key)?.isStored === false;
    const store = async (key: SettingsKey) => {
      // By then the first try has ended, and a window that stood still has heard what others have written since.
      if (isUnstored(key)) await this.#storage.read(key);
      const value = this.#values.get(key);
      if (isUnstored(key)) await (value === undefined ? this.remove(key) : this.write(key, value));
      else if (this.#updates.get(key)?.length) await this.update(key, (changed) => changed!);
    };
    await Promise.all(Array.from(keys, store));
  }

  /** Calls the listener after another window of the app has written or removed the value. Gives back what ends that. */
  onChangedElsewhere(key: SettingsKey, listener: () => void): () => void {
    const follower = { key, listener };
    this.#followers.add(follower);
    return () => this.#followers.delete(follower);
  }

  /** Reads the value anew, which another window may have written a moment ago. */
  async reload(key: SettingsKey): Promise<void> {
    const last = this.#changes.get(key);
    const stored = await this.#storage.read(key);
    const value = applyAll(this.#updates.get(key) ?? [], stored);
    // Newer is what this window has changed meanwhile, and what a full phone has not taken.
    if (this.#changes.get(key) !== last || last?.isStored === false) return;
    if (JSON.stringify(value) === JSON.stringify(this.#values.get(key))) return;
    if (value === undefined) this.#values.delete(key);
    else this.#values.set(key, value);
    for (const follower of this.#followers) if (follower.key === key) follower.listener();
  }

  async #follow(key: SettingsKey, written: Promise<void>): Promise<void> {
    const change = { isStored: false };
    this.#changes.set(key, change);
    this.#updates.delete(key);
    await written;
    change.isStored = true;
  }
}

const applyAll = (changes: readonly SettingsChange[], value: SettingsValue | undefined) =>
  changes.reduce<SettingsValue | undefined>((changed, change) => change(changed), value);
