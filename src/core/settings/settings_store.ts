import { BrowserSettingsStorage } from "../../platform/settings_storage/browser_settings_storage";
import type { SettingsStorage, SettingsValue } from "../../platform/settings_storage/settings_storage";

/** Tokens and personal data, which are stored encrypted. */
const secretKeys = [
  "AccessToken_1",
  "AccessToken_2",
  "RefreshToken_1",
  "RefreshToken_2",
  "user",
  "nationalCode",
  "landlinePhone",
  "birthday",
  "CAMPAIGN_COUNTER_MQTT_CONFIG",
];

/** The app's small persistent values. Reads are served from memory; a value of another type counts as absent. */
export class SettingsStore {
  readonly #storage: SettingsStorage;
  readonly #values: Map<string, SettingsValue>;
  /** This window's last change of each key. */
  readonly #changes = new Map<string, { isStored: boolean }>();
  readonly #followers: { key: string; listener: () => void }[] = [];

  private constructor(storage: SettingsStorage, values: Map<string, SettingsValue>) {
    this.#storage = storage;
    this.#values = values;
  }

  static async open(
    storage: SettingsStorage = new BrowserSettingsStorage(secretKeys),
  ): Promise<SettingsStore> {
    const store = new SettingsStore(storage, await storage.readAll());
    storage.onChangedElsewhere((key) => {
      store.#changes.delete(key);
      void store.reload(key);
    });
    return store;
  }

  has(key: string): boolean {
    return this.#values.has(key);
  }

  /** A value of any type. */
  read(key: string): SettingsValue | undefined {
    return this.#values.get(key);
  }

  readText(key: string): string | undefined {
    const value = this.#values.get(key);
    return typeof value === "string" ? value : undefined;
  }

  readNumber(key: string): number | undefined {
    const value = this.#values.get(key);
    return typeof value === "number" ? value : undefined;
  }

  readFlag(key: string): boolean | undefined {
    const value = this.#values.get(key);
    return typeof value === "boolean" ? value : undefined;
  }

  readTexts(key: string): readonly string[] | undefined {
    const value = this.#values.get(key);
    return Array.isArray(value) ? value : undefined;
  }

  /** In memory at once; the promise fails when the value could not be stored. */
  write(key: string, value: SettingsValue): Promise<void> {
    const kept = typeof value === "object" ? [...value] : value;
    this.#values.set(key, kept);
    return this.#follow(key, this.#storage.write(key, kept));
  }

  remove(key: string): Promise<void> {
    this.#values.delete(key);
    return this.#follow(key, this.#storage.remove(key));
  }

  /** Calls the listener after another window of the app has written or removed the value. */
  onChangedElsewhere(key: string, listener: () => void): void {
    this.#followers.push({ key, listener });
  }

  /** Reads the value anew, which another window may have written a moment ago. */
  async reload(key: string): Promise<void> {
    const last = this.#changes.get(key);
    const value = await this.#storage.read(key);
    // Newer is what this window has changed meanwhile, and what a full phone has not taken.
    if (this.#changes.get(key) !== last || last?.isStored === false) return;
    if (JSON.stringify(value) === JSON.stringify(this.#values.get(key))) return;
    if (value === undefined) this.#values.delete(key);
    else this.#values.set(key, value);
    for (const follower of this.#followers) if (follower.key === key) follower.listener();
  }

  async #follow(key: string, written: Promise<void>): Promise<void> {
    const change = { isStored: false };
    this.#changes.set(key, change);
    await written;
    change.isStored = true;
  }
}
