import type { DownloadFolder } from "../../downloads";

export type SoundKind = "azan" | "reminder";

/**
 * The app's own sound, as the settings name it; `scripts/make_azan_tone.ts` makes it. Recordings of the azan get a
 * line in `builtInSounds` once their files lie beside it.
 */
export const defaultSoundUri = "asset:///assets/audio/reminder_azan.m4a";

interface SoundKindDefinition {
  /** In the service's list. */
  readonly type: number;
  /** Of its downloads. */
  readonly tag: string;
  readonly folder: DownloadFolder;
}

export const soundKinds: Readonly<Record<SoundKind, SoundKindDefinition>> = {
  azan: { type: 0, tag: "azan_sound", folder: "azanSounds" },
  reminder: { type: 1, tag: "azan_sound_reminder", folder: "reminderSounds" },
};
