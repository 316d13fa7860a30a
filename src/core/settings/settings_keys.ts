// Whose each setting is. A key never changes: phones that have the app know their settings by it.

/** What tells of a user. It is laid aside when another one signs in, until he is back. */
export const userSettings = [
  "NoteSyncJob",
  "NoteSyncJob_last_sync",
  "ReminderSyncJob",
  "ReminderSyncJob_last_sync",
  "SCHEDULED_NOTIFICATIONS",
  "REMINDER_NOTIFICATION_PROVIDER_SETTINGS",
  "NOTE_NOTIFICATION_PROVIDER_SETTINGS",
  "COURSE_NOTIFICATION_PROVIDER_SETTINGS",
  "PRAYER_NOTIFICATION_PROVIDER_SETTINGS",
  "QURAN_NOTIFICATION_PROVIDER_SETTINGS",
  "ABSTINENCE_NOTIFICATION_PROVIDER_SETTINGS",
  "pinned_apps_response_cache",
  "PRAYER_FAVORITES_LAST_ROW",
  "CAMPAIGN_UNSENT_COUNTS",
  "LAST_COUNTED_CAMPAIGN",
  "recitationCounter_run",
  "last_seen_quran_type",
  "last_seen_quran_id",
  "last_seen_quran_title",
  "last_seen_quran_scroll_offset",
  "abstinence_schedule_at_timestamp",
  "abstinence_schedule_canceled_list",
] as const;

/** What ends with the session, whoever ends it. */
export const sessionSettings = [
  "AccessToken_1",
  "AccessToken_2",
  "RefreshToken_1",
  "RefreshToken_2",
  "user",
] as const;

/** What goes besides when the user signs out himself. */
export const signOutSettings = [
  // Earlier versions kept these beside the user's record.
  "landlinePhone",
  "nationalCode",
  "birthday",
  "city",
  // Earlier versions noted here that they had asked for the horizon, answered or not.
  "is_calendar_location_warning",
  "HORIZON_ANSWER",
  "show_enable_azan",
  "AZAN_ENABLED",
  "AZAN_AUTO_RUN_ENABLED",
  "BATTERY_OPTIMIZE_DISABLED",
  "DISPLAY_OVER_OTHER_APPS",
  "AZAN_SETTINGS_MODEL",
  "AZAN_NIDORA_TYPE",
  "CAMPAIGN_COUNTER_MQTT_CONFIG",
] as const;

/** The phone's own, whoever uses it. */
type PhoneSetting =
  | "device_id"
  | "SENTRY_TOKEN"
  | "LAST_VERSION"
  | "DATA_OWNER"
  | "DATA_LEFT_BY_OWNER"
  | `SETTINGS_OF_USER_${number}`
  /** By user and form. */
  | "FORM_DRAFTS"
  | "SECRET_FORM_DRAFTS"
  | "IS_CALLED__MOVECALENDARCITYFROMCALENDARDATABASETOAPPLICATIONDATABASE"
  | `${string}.db_version`
  | SyncOfAll
  | `${SyncOfAll}_last_sync`
  | `NOTIFICATION_MANAGER_${number}_COUNT_REPEAT`
  | "FIRST_TIME_PERMISSIONS"
  | "sections_response_cache"
  | "theme_mode"
  | "keyboardSize"
  | `fontSettings_${string}`
  | "AUTO_SCROLL_SPEED"
  | "QURAN_PAGE_VIEW_TYPE"
  | "QURAN_SHOW_TRANSLATE"
  | "QURAN_SHOW_TAFSIR"
  | `QURAN_${"SOOREH_EXEGETE" | "EXEGETE_SECTION" | "HEZB_EXEGETE" | "PAGE_EXEGETE"}_${number}`
  | "PRAYER_PAGE_VIEW_TYPE"
  | "PRAYER_SHOW_TRANSLATE"
  | "PRAYER_SHOW_TAFSIR"
  | `show_prayer_${string}_tooltip`
  | "sahife_dialog"
  | `${CounterName}_${"count_is_vibration_active" | "counter_is_sound_step_active"}`
  | "COURSE_SELECTED_DURATION"
  | "SELECTED_CALENDAR_CITY"
  | "ghibla_latlong"
  | "AZAN_ASSET_SOUND"
  | "REMINDER_AZAN_ASSET_SOUND"
  | "AZAN_ALARMS"
  | "AZAN_ALARMS_HANDLED_UNTIL";

type SyncOfAll =
  | "ActivitySyncHandler"
  | "CitySyncHandler"
  | "DoubtSyncHandler"
  | "EventSyncHandler"
  | "HomeSectionsSyncHandler"
  | "IdeaSyncHandler"
  | "NarrationSyncHandler";

export type CounterName = "recitationCounter" | "campaignCounter" | "specialCampaignCounter";

export type SettingsKey =
  | (typeof userSettings)[number]
  | (typeof sessionSettings)[number]
  | (typeof signOutSettings)[number]
  | PhoneSetting;
