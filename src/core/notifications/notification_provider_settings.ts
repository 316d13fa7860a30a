import { JsonRecord } from "../api/json_record";
import type { SettingsKey } from "../settings/settings_keys";
import type { SettingsStore } from "../settings/settings_store";
import type { NotificationFeature } from "./notification_channels";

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

export const notificationProviderSettingsKey = (feature: NotificationFeature) =>
  `${feature.toUpperCase() as Uppercase<NotificationFeature>}_NOTIFICATION_PROVIDER_SETTINGS` as const;

/** Reads the stored settings. What is missing or damaged counts as not chosen yet. */
export function loadNotificationProviderSettings(
  store: SettingsStore,
  key: SettingsKey,
): NotificationProviderSettings {
  const stored = JsonRecord.parse(store.readText(key) ?? "");
  return {
    enabled: stored?.flag("ENABLE_KEY") ?? defaults.enabled,
    playSound: stored?.flag("PLAY_SOUND_KEY") ?? defaults.playSound,
    vibration: stored?.flag("VIBRATION_KEY") ?? defaults.vibration,
    sound: stored?.text("SOUND_KEY"),
    volumeLevel: stored?.real("VOLUME_LEVEL_KEY") ?? defaults.volumeLevel,
  };
}

export function saveNotificationProviderSettings(
  store: SettingsStore,
  key: SettingsKey,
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
