/**
 * The app's own sounds, as the settings name them. `scripts/make_azan_tone.ts` makes the one that there is; an azan
 * recording gets its line here once its file lies in `assets/audio`.
 */
export const builtInSounds = {
  reminder_azan: "asset:///assets/audio/reminder_azan.m4a",
} as const;

export const defaultAzanSound: string = builtInSounds.reminder_azan;
export const defaultReminderSound: string = builtInSounds.reminder_azan;
