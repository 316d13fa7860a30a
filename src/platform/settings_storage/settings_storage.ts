export type SettingsValue = string | number | boolean | readonly string[];

/** Makes a new value of the one that is stored. */
export type SettingsChange = (value: SettingsValue | undefined) => SettingsValue;

/** Where the app's small values outlive a restart. */
export interface SettingsStorage {
  /** Every value that can be read; one that cannot counts as absent. */
  readAll(): Promise<Map<string, SettingsValue>>;
  read(key: string): Promise<SettingsValue | undefined>;
  write(key: string, value: SettingsValue): Promise<void>;
  /** Changes a value, which is no secret one, while no other window does. Gives the new one. */
  update(key: string, change: SettingsChange): Promise<SettingsValue>;
  remove(key: string): Promise<void>;
  /** Calls the listener with the key of each value that another window of the app has written or removed. */
  onChangedElsewhere(listener: (key: string) => void): void;
}
