import { serviceRegistry } from "../../../core/registry/service_registry";
import type { CounterName } from "../../../core/settings/settings_keys";
import { SettingsStore } from "../../../core/settings/settings_store";
import { StateHolder } from "../../../core/state/state_holder";
import { vibrateForMilliseconds } from "../../../platform/vibration/vibrate";
import { toastFailure } from "../../../ui/feedback/show_request_failure";
import { milestones } from "./milestones";

interface CounterPreferences {
  readonly vibrates: boolean;
  /** Rings at the milestones. */
  readonly sounds: boolean;
}

const suffixes = {
  vibrates: "count_is_vibration_active",
  sounds: "counter_is_sound_step_active",
} as const satisfies Record<keyof CounterPreferences, string>;

/** What a counter does at a tap besides counting. Each kind of counter has its own settings, by its name. */
export class CounterSettings extends StateHolder<CounterPreferences> {
  readonly #name: CounterName;
  readonly #settings = serviceRegistry.get(SettingsStore);
  /** It rings beside whatever plays, and stops none of it. */
  readonly #bell = new Audio();

  constructor(name: CounterName) {
    const read = (key: keyof CounterPreferences) =>
      serviceRegistry.get(SettingsStore).readFlag(`${name}_${suffixes[key]}`) ?? true;
    super({ vibrates: read("vibrates"), sounds: read("sounds") });
    this.#name = name;
  }

  toggle(key: keyof CounterPreferences): void {
    const isOn = !this.state[key];
    this.emit({ ...this.state, [key]: isOn });
    this.#settings.write(`${this.#name}_${suffixes[key]}`, isOn).catch(toastFailure);
    if (key === "vibrates" && isOn) vibrateForMilliseconds(500);
  }

  /** Answers a counted tap. */
  answerTap(shownCount: number): void {
    if (this.state.vibrates) vibrateForMilliseconds(100);
    if (!this.state.sounds || !milestones.includes(shownCount)) return;
    this.#bell.src = `/audio/number_${shownCount}.mp3`;
    // A browser may refuse sounds; the count goes on.
    this.#bell.play().catch(() => {});
  }
}
