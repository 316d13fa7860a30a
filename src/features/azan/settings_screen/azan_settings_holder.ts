import { refreshCalendarWidgets } from "../../../core/home_screen/widgets";
import { handleGlobalException } from "../../../core/logging/handle_global_exception";
import { StateHolder } from "../../../core/state/state_holder";
import {
  type AzanSettings,
  type AzanTime,
  hasAzanTime,
  isAzanEnabled,
  readAzanSettings,
  readCalculationMethodType,
  readSoundUri,
  saveAzanSettings,
  saveCalculationMethodType,
  saveSoundUri,
  setAzanEnabled,
  withAzanTimes,
} from "../settings/azan_settings";
import {
  type AzanSoundOption,
  builtInSounds,
  downloadSound,
  fetchServerSounds,
  isRemoteSound,
  listLocalSounds,
  withoutRepeatedTitles,
} from "../sounds/azan_sound_option";
import type { SoundKind } from "../sounds/sound_kinds";
import type { CalculationMethodType } from "../times/calculation_method";

interface SoundChoice {
  readonly options: readonly AzanSoundOption[];
  readonly chosen: AzanSoundOption;
}

interface AzanSettingsState extends Readonly<Record<SoundKind, SoundChoice>> {
  readonly isEnabled: boolean;
  readonly settings: AzanSettings;
  readonly method: CalculationMethodType;
  /** The user has begun to choose another city, and got no further than its country or province. */
  readonly lacksCity: boolean;
  /** The sounds on the phone are being looked up. */
  readonly isLoading: boolean;
}

const kinds: readonly SoundKind[] = ["azan", "reminder"];

const fileName = (uri: string): string => uri.replace(/\/+$/, "").split("/").at(-1)!;

const choicesOf = ({ isEnabled, settings, method, azan, reminder }: AzanSettingsState) => ({
  isEnabled,
  settings,
  method,
  azan: azan.chosen,
  reminder: reminder.chosen,
});

/** What the page of the azan's settings holds until it is saved. */
export class AzanSettingsHolder extends StateHolder<AzanSettingsState> {
  /** The choices as they were last read or saved. */
  #saved = choicesOf(this.state);

  constructor() {
    const choice = { options: builtInSounds(), chosen: builtInSounds()[0]! };
    super({
      isEnabled: isAzanEnabled(),
      settings: readAzanSettings(),
      method: readCalculationMethodType(),
      lacksCity: false,
      isLoading: true,
      azan: choice,
      reminder: choice,
    });
  }

  get isUnsaved(): boolean {
    return JSON.stringify(choicesOf(this.state)) !== JSON.stringify(this.#saved);
  }

  /** First the sounds that are on the phone, then the service's, which nobody has to wait for. */
  async loadSounds(): Promise<void> {
    for (const kind of kinds) {
      const options = await listLocalSounds(kind).catch((error) => {
        handleGlobalException(error);
        return builtInSounds();
      });
      const stored = readSoundUri(kind);
      const chosen = options.find(({ uri }) => fileName(uri) === fileName(stored)) ?? options[0]!;
      if (this.closed) return;
      this.#saved = { ...this.#saved, [kind]: chosen };
      this.emit({ ...this.state, [kind]: { options, chosen } });
    }
    this.emit({ ...this.state, isLoading: false });
    const server = await fetchServerSounds().catch(handleGlobalException);
    if (!server) return;
    for (const kind of kinds) {
      const { options, chosen } = this.state[kind];
      const all = withoutRepeatedTitles([...options, ...server[kind]]);
      this.emit({ ...this.state, [kind]: { options: all, chosen } });
    }
  }

  setEnabled(isEnabled: boolean): void {
    const { settings } = this.state;
    this.emit({ ...this.state, isEnabled, settings: isEnabled ? withAzanTimes(settings) : settings });
  }

  /** Without any time the azan is off. */
  toggleTime(time: AzanTime): void {
    const settings = { ...this.state.settings, [time]: !this.state.settings[time] };
    this.emit({ ...this.state, settings, isEnabled: this.state.isEnabled && hasAzanTime(settings) });
  }

  changeSettings(change: Partial<Pick<AzanSettings, "reminderTime" | "volume">>): void {
    this.emit({ ...this.state, settings: { ...this.state.settings, ...change } });
  }

  setMethod(method: CalculationMethodType): void {
    this.emit({ ...this.state, method });
  }

  setLacksCity(lacksCity: boolean): void {
    this.emit({ ...this.state, lacksCity });
  }

  chooseSound(kind: SoundKind, chosen: AzanSoundOption): void {
    this.emit({ ...this.state, [kind]: { ...this.state[kind], chosen } });
  }

  /** What must be downloaded before the settings can be saved. */
  get missingSound(): { kind: SoundKind; option: AzanSoundOption } | undefined {
    const kind = kinds.find((one) => isRemoteSound(this.state[one].chosen));
    return kind && { kind, option: this.state[kind].chosen };
  }

  /** Downloads the chosen sounds one after the other, until one fails. */
  async downloadMissingSounds(): Promise<void> {
    for (let missing = this.missingSound; missing; missing = this.missingSound) {
      const { kind, option } = missing;
      const local = await downloadSound(kind, option);
      if (!local || this.closed) return;
      const { options, chosen } = this.state[kind];
      this.emit({
        ...this.state,
        [kind]: {
          options: options.map((other) => (other === option ? local : other)),
          // The user may have gone on to another one meanwhile.
          chosen: chosen === option ? local : chosen,
        },
      });
    }
  }

  async save(): Promise<void> {
    const { isEnabled, settings, method } = this.state;
    const choices = choicesOf(this.state);
    await Promise.all([
      setAzanEnabled(isEnabled),
      saveAzanSettings({ ...settings, volume: Math.trunc(settings.volume) }),
      saveCalculationMethodType(method),
      ...kinds.map((kind) => saveSoundUri(kind, this.state[kind].chosen.uri)),
    ]);
    this.#saved = choices;
    refreshCalendarWidgets().catch(handleGlobalException);
  }
}
