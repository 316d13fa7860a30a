import { serviceRegistry } from "../../core/registry/service_registry";
import { SettingsStore } from "../../core/settings/settings_store";
import { text } from "../../l10n/texts";

const key = "AUTO_SCROLL_SPEED";

/** Speeds go from 0 to this. */
export const fastestScroll = 22;

/** The speed at which texts scroll by themselves: one for all readers. */
export function readAutoScrollSpeed(): number {
  const speed = serviceRegistry.get(SettingsStore).readNumber(key) ?? 5;
  return Math.min(Math.max(speed, 0), fastestScroll);
}

export const writeAutoScrollSpeed = (speed: number): Promise<void> =>
  serviceRegistry.get(SettingsStore).write(key, speed);

/** How many milliseconds a text takes for 100 pixels. */
export const timeForHundredPixels = (speed: number): number =>
  30_000 - Math.round(((speed * 2 + 45) / 80) * 25_500);

export const autoScrollSpeedWord = (speed: number): string =>
  text(speed < 8 ? "slow" : speed < 14 ? "medium" : "quick");
