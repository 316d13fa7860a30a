/** The names under which the bookkeeping of each kind of synced data is stored. They must never change. */
export const syncHandlerNames = {
  cities: "CitySyncHandler",
  narrations: "NarrationSyncHandler",
  activities: "ActivitySyncHandler",
  events: "EventSyncHandler",
  notes: "NoteSyncJob",
  reminders: "ReminderSyncJob",
  ideas: "IdeaSyncHandler",
  doubts: "DoubtSyncHandler",
  home: "HomeSectionsSyncHandler",
} as const;

export type SyncHandlerName = (typeof syncHandlerNames)[keyof typeof syncHandlerNames];
