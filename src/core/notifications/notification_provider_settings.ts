import type { SettingsStore } from "../settings/settings_store";

/** The user's wishes for one feature's notifications. */
export interface NotificationProviderSettings {
  readonly enabled: boolean;
  readonly playSound: boolean;
  readonly vibration: boolean;
  readonly sound?: string;
  readonly volumeLevel: number;
}

const defaults: NotificationProviderSettings = {
  enabled: true,
  playSound: true,
  vibration: true,
  volumeLevel: 1,
};

/** The settings key of a provider, made from its name. */
export const notificationProviderSettingsKey = (provider: string): string =>
  `${provider}_SETTINGS`.replace(/(?<=[a-z])(?=[A-Z])/g, "_").toUpperCase();

const flag = (value: unknown, otherwise: boolean): boolean =>
  typeof value === "boolean" ? value : otherwise;

/** Reads the stored settings. What is missing or damaged counts as not chosen yet. */
export function loadNotificationProviderSettings(
  store: SettingsStore,
  key: string,
): NotificationProviderSettings {
  try {
    const stored = JSON.parse(store.readText(key) ?? "{}") ?? {};
    return {
      enabled: flag(stored.ENABLE_KEY, defaults.enabled),
      playSound: flag(stored.PLAY_SOUND_KEY, defaults.playSound),
      vibration: flag(stored.VIBRATION_KEY, defaults.vibration),
      sound: typeof stored.SOUND_KEY === "string" ? stored.SOUND_KEY : undefined,
      volumeLevel:
        typeof stored.VOLUME_LEVEL_KEY === "number" ? stored.VOLUME_LEVEL_KEY : defaults.volumeLevel,
    };
  } catch {
    return defaults;
  }
}

export function saveNotificationProviderSettings(
  store: SettingsStore,
  key: string,
  settings: NotificationProviderSettings,
): Promise<void> {
  return store.write(
    key,
    JSON.stringify({
      ENABLE_KEY: settings.enabled,
      PLAY_SOUND_KEY: settings.playSound,
      VIBRATION_KEY: settings.vibration,
      SOUND_KEY: settings.sound ?? null,
      VOLUME_LEVEL_KEY: settings.volumeLevel,
    }),
  );
}
