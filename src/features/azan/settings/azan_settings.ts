import { JsonRecord } from "../../../core/api/json_record";
import { handleGlobalException } from "../../../core/logging/handle_global_exception";
import { serviceRegistry } from "../../../core/registry/service_registry";
import { SettingsStore } from "../../../core/settings/settings_store";
import { Notifier } from "../../../core/state/notifier";
import { type TextKey, text } from "../../../l10n/texts";
import { defaultSoundUri, type SoundKind } from "../sounds/sound_kinds";
import { type CalculationMethodType, calculationMethods } from "../times/calculation_method";

/** The times of the day at which an azan may ring, with their names. */
const azanTimeNames = {
  morning: "fajr_adhan_1",
  noon: "dhuhr_adhan_1",
  afterNoon: "asr_adhan_1",
  evening: "maghrib_adhan_1",
  night: "isha_adhan_1",
} as const satisfies Record<string, TextKey>;

export type AzanTime = keyof typeof azanTimeNames;
export const azanTimes = Object.keys(azanTimeNames) as readonly AzanTime[];
export const azanTimeName = (time: AzanTime): string => text(azanTimeNames[time]);

/** Which azans ring, and how. */
export interface AzanSettings extends Readonly<Record<AzanTime, boolean>> {
  /** How many times five minutes a reminder comes before each azan; 0 for none. */
  readonly reminderTime: number;
  /** From 0 to 100. */
  readonly volume: number;
}

const defaultSettings: AzanSettings = {
  morning: true,
  noon: true,
  afterNoon: false,
  evening: true,
  night: false,
  reminderTime: 0,
  volume: 80,
};

export const hasAzanTime = (settings: AzanSettings): boolean => azanTimes.some((time) => settings[time]);

/** For an azan that is switched on without any time: it rings at the usual ones. */
export function withAzanTimes(settings: AzanSettings): AzanSettings {
  if (hasAzanTime(settings)) return settings;
  const { reminderTime, volume } = settings;
  return { ...defaultSettings, reminderTime, volume };
}

const keys = {
  settings: "AZAN_SETTINGS_MODEL",
  enabled: "AZAN_ENABLED",
  method: "AZAN_NIDORA_TYPE",
  azanSound: "AZAN_ASSET_SOUND",
  reminderSound: "REMINDER_AZAN_ASSET_SOUND",
} as const;

/** Changes its value whenever one of the settings has changed. */
export const azanSettingsChanges = new Notifier(0);

const store = () => serviceRegistry.get(SettingsStore);
const tellChange = () => {
  azanSettingsChanges.value += 1;
};

async function write(key: keyof typeof keys, value: string | boolean): Promise<void> {
  await store().write(keys[key], value);
  tellChange();
}

/** Hears of the settings that another window writes. */
export function followAzanSettingsElsewhere(): void {
  for (const key of Object.values(keys)) store().onChangedElsewhere(key, tellChange);
}

export function readAzanSettings(): AzanSettings {
  const stored = store().readText(keys.settings);
  if (!stored?.trim()) return defaultSettings;
  const record = JsonRecord.parse(stored);
  if (!record) {
    handleGlobalException(new Error("The azan settings cannot be read"));
    return defaultSettings;
  }
  const flags = azanTimes.map((time) => [time, record.flag(time) ?? defaultSettings[time]]);
  return {
    ...(Object.fromEntries(flags) as Record<AzanTime, boolean>),
    reminderTime: record.integer("reminderTime") ?? defaultSettings.reminderTime,
    volume: record.integer("volume") ?? defaultSettings.volume,
  };
}

/** The three ids are the service's and stay empty here. */
export const saveAzanSettings = (settings: AzanSettings): Promise<void> =>
  write("settings", JSON.stringify({ id: null, user_id: null, azan_id: null, ...settings }));

export const isAzanEnabled = (): boolean => store().readFlag(keys.enabled) ?? false;
export const setAzanEnabled = (enabled: boolean): Promise<void> => write("enabled", enabled);

export function readCalculationMethodType(): CalculationMethodType {
  const stored = store().readText(keys.method) ?? "";
  return Object.hasOwn(calculationMethods, stored) ? (stored as CalculationMethodType) : "tehran";
}

export const saveCalculationMethodType = (method: CalculationMethodType): Promise<void> =>
  write("method", method);

const soundKeys = { azan: "azanSound", reminder: "reminderSound" } as const;

/** Where the chosen sound lies: see `AzanSoundOption`. */
export const readSoundUri = (kind: SoundKind): string =>
  store().readText(keys[soundKeys[kind]]) ?? defaultSoundUri;

export const saveSoundUri = (kind: SoundKind, uri: string): Promise<void> => write(soundKeys[kind], uri);
