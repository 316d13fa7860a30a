import type { SettingsChange, SettingsStorage, SettingsValue } from "./settings_storage";

/** Values that end with the process, for tests. */
export class MemorySettingsStorage implements SettingsStorage {
  readonly values: Map<string, SettingsValue>;
  #last: Promise<unknown> = Promise.resolve();
  #tell: (key: string) => void = () => {};

  constructor(values: Record<string, SettingsValue> = {}) {
    this.values = new Map(Object.entries(values));
  }

  async readAll(): Promise<Map<string, SettingsValue>> {
    return new Map(this.values);
  }

  read(key: string): Promise<SettingsValue | undefined> {
    return this.#inOrder(() => this.values.get(key));
  }

  async write(key: string, value: SettingsValue): Promise<void> {
    this.values.set(key, value);
  }

  update(key: string, change: SettingsChange): Promise<SettingsValue> {
    return this.#inOrder(() => {
      const value = change(this.values.get(key));
      this.values.set(key, value);
      return value;
    });
  }

  async remove(key: string): Promise<void> {
    this.values.delete(key);
  }

  onChangedElsewhere(listener: (key: string) => void): void {
    this.#tell = listener;
  }

  /** Writes as another window would. */
  async writeElsewhere(key: string, value: SettingsValue): Promise<void> {
    await this.write(key, value);
    this.#tell(key);
  }

  /** One after the other, as the browser does it: who waits for the first hears of it before the next begins. */
  #inOrder<T>(work: () => T): Promise<T> {
    const result = this.#last.then(work);
    this.#last = result.catch(() => {});
    return result;
  }
}
