import { handleGlobalException } from "../logging/handle_global_exception";
import { serviceRegistry } from "../registry/service_registry";
import { SettingsStore } from "../settings/settings_store";

/** The id of this installation. It is made when it is first needed and outlives every sign-out. */
export function getDeviceId(): string {
  const settings = serviceRegistry.get(SettingsStore);
  const stored = settings.readText("device_id");
  if (stored?.trim()) return stored;
  const made = makeTimeBasedUuid();
  settings.write("device_id", made).catch(handleGlobalException);
  return made;
}

/** A UUID of version 1, with random numbers where it would name the machine. */
function makeTimeBasedUuid(): string {
  // In steps of 100 nanoseconds since 1582-10-15.
  const time = (BigInt(Date.now()) + 12_219_292_800_000n) * 10_000n;
  const timeDigits = time.toString(16).padStart(15, "0");
  const random = crypto.getRandomValues(new Uint8Array(8));
  random[0] = (random[0]! & 0x3f) | 0x80;
  random[2] = random[2]! | 1;
  const digits = Array.from(random, (byte) => byte.toString(16).padStart(2, "0")).join("");
  return [
    timeDigits.slice(7),
    timeDigits.slice(3, 7),
    `1${timeDigits.slice(0, 3)}`,
    digits.slice(0, 4),
    digits.slice(4),
  ].join("-");
}
