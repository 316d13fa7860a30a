/**
 * The tables of the application database: the names of their columns with what SQLite is told about each. Phones that
 * have the app get a new table or column when they next open the file. Such a column can be neither UNIQUE nor NOT
 * NULL: the rows that are there have nothing in it.
 */
export const applicationTables = {
  /** How far each sound was played, in milliseconds. */
  audio: [
    "id INTEGER PRIMARY KEY AUTOINCREMENT",
    "link TEXT",
    "speed UNSIGNED DOUBLE DEFAULT 1.0",
    "position UNSIGNED INTEGER",
    "totalDuration UNSIGNED INTEGER DEFAULT 0",
  ],
  /** Each azan alarm that was set or played, with the phone's settings at that moment. */
  azan_reports: [
    "id INTEGER PRIMARY KEY AUTOINCREMENT",
    "title TEXT",
    "isPlayed BOOLEAN",
    "alarmType TEXT",
    "playAt INTEGER NULLABLE",
    "setAlarmAt INTEGER NULLABLE",
    "notificationPermission BOOLEAN",
    "disableBatteryOptimization BOOLEAN",
    "allowDisplayOver BOOLEAN",
    "allowShowOnLock BOOLEAN",
    "allowNewWindow BOOLEAN",
    "city TEXT",
    "cityTimezone FLOAT",
    "cityLatitude FLOAT",
    "cityLongitude FLOAT",
    "azanMethod TEXT",
    "azanAsrMethod TEXT",
    "azanHighLatitudesMethod TEXT",
    "azanMidnightMethod TEXT",
    "deviceInfo TEXT",
    "deviceTimezone FLOAT",
  ],
  /** The cities that the user keeps; one is selected. */
  calendar_cities: [
    "id INTEGER PRIMARY KEY AUTOINCREMENT",
    "cityId INTEGER NOT NULL",
    "isSelected BOOLEAN DEFAULT 0",
  ],
  narrations: [
    "id INTEGER PRIMARY KEY AUTOINCREMENT",
    "narration TEXT",
    "enNarration TEXT NULLABLE",
    "arNarration TEXT NULLABLE",
    "urNarration TEXT NULLABLE",
  ],
  /**
   * `localChanges` counts those that the service has still to hear of; rows of earlier versions have none yet. Of a note
   * with such changes, `knownTexts` lists as JSON what the service may have: what is not in it comes from another phone.
   * `timezoneOffset` is that of the place where the time was set, in the minutes of `Date.getTimezoneOffset`.
   */
  notes: [
    "id integer PRIMARY KEY AUTOINCREMENT",
    "createdAt INTEGER",
    "updatedAt INTEGER",
    "title VARCHAR(255)",
    "description VARCHAR(2000)",
    "reminderTime INTEGER NULLABLE",
    "deletedAt INTEGER NULLABLE",
    "idInServer INTEGER NULLABLE",
    "localChanges INTEGER",
    "knownTexts TEXT",
    "timezoneOffset INTEGER",
  ],
  scheduled_notifications: [
    "id integer PRIMARY KEY AUTOINCREMENT",
    "time text NOT NULL",
    "date text NOT NULL",
    "title text NOT NULL",
    "body text NOT NULL",
    "payload text NOT NULL",
  ],
  /** When each campaign may be counted for without a network. */
  offlineLimitCampaign: [
    "id INTEGER PRIMARY KEY AUTOINCREMENT",
    "campaignId INTEGER",
    "unlockAt BIGINT",
    "lockedAt BIGINT",
  ],
  prayer_favorite: [
    "id INTEGER PRIMARY KEY AUTOINCREMENT",
    "type INTEGER",
    "ref_id UNSIGNED",
    "deleted_at DATETIME",
    "name TEXT",
  ],
  prayer_recent_view: [
    "id INTEGER PRIMARY KEY AUTOINCREMENT",
    "related_id INTEGER",
    "title TEXT",
    "type TEXT",
    "scrollOffset TEXT",
  ],
  favorite_sore: ["id INTEGER PRIMARY KEY AUTOINCREMENT", "sore_id INTEGER"],
  favorite_section: ["id INTEGER PRIMARY KEY AUTOINCREMENT", "section_id INTEGER"],
  favorite_hezb: ["id INTEGER PRIMARY KEY AUTOINCREMENT", "hezb INTEGER"],
  favorite_page: ["id INTEGER PRIMARY KEY AUTOINCREMENT", "page_id INTEGER"],
  favorite_verse: ["id INTEGER PRIMARY KEY AUTOINCREMENT", "verse_id INTEGER"],
  /** The page last shown in each sura. */
  quran_sooreh_pages: ["sooreh_id INTEGER PRIMARY KEY", "page_id INTEGER NOT NULL"],
  /** The counts of the dhikr counter, one row for each thing that was counted. */
  recitations_history: [
    "id INTEGER PRIMARY KEY AUTOINCREMENT",
    "title VARCHAR(125)",
    "text VARCHAR(125)",
    "classModel VARCHAR(125)",
    "entityId INTEGER NULLABLE",
    "count INTEGER",
    "target INTEGER NULLABLE",
    "countingMethod VARCHAR(50)",
    "canContinue BOOLEAN",
    "updatedAt BIGINT",
  ],
  /** The user's own list of dhikr. */
  recitations: [
    "id INTEGER PRIMARY KEY AUTOINCREMENT",
    "target INTEGER NULLABLE",
    "text VARCHAR(125) UNIQUE",
    "filePath TEXT NULLABLE",
    "countingMethod VARCHAR(50)",
    "updatedAt BIGINT",
  ],
  /** With a `timezoneOffset` as in the notes. */
  reminders: [
    "id INTEGER PRIMARY KEY AUTOINCREMENT",
    "title TEXT",
    "description TEXT NULLABLE",
    "reminderTime INTEGER",
    "color INTEGER",
    "link TEXT NULLABLE",
    "location TEXT NULLABLE",
    "categoryId INTEGER NULLABLE",
    "alertEnabled INTEGER",
    "repeatSettings TEXT NULLABLE",
    "alertTimes TEXT NULLABLE",
    "idInServer INTEGER NULLABLE",
    "createdAt INTEGER",
    "updatedAt INTEGER",
    "deletedAt INTEGER NULLABLE",
    "localChanges INTEGER",
    "timezoneOffset INTEGER",
  ],
  /** What the user has searched for. */
  history: ["id integer PRIMARY KEY AUTOINCREMENT", "keyword text NOT NULL"],
} as const;

export type ApplicationTable = keyof typeof applicationTables;
