import type { ScreenTarget } from "../../../core/navigation/navigator";
import { loadOpened } from "../load_opened";
import { appLinkKey, type HomeApp } from "../records/home_app";

export type AppTarget = ScreenTarget & {
  readonly needsAccount?: boolean;
  /** Asks for what the screen is to show. Without an answer it stays closed. */
  readonly ask?: () => Promise<ScreenTarget | undefined>;
};

type PrayerCollection = Extract<ScreenTarget, { screen: "PrayerCollectionScreen" }>["values"]["book"];

const prayers = (book: PrayerCollection): AppTarget => ({
  screen: "PrayerCollectionScreen",
  values: { book },
});

async function askForDate(): Promise<ScreenTarget | undefined> {
  const date = await (await loadOpened(() => import("../../calendar")))?.showGoToDateDialog();
  return date && { screen: "CalendarMainScreen", values: { date } };
}

const screenTargets: Readonly<Record<string, AppTarget>> = {
  "islamic/abstinence": { screen: "AbstinencesPage", needsAccount: true },
  "islamic/adhan_settings": { screen: "AzanSettingsScreen" },
  "islamic/conclude_quran": { screen: "QuranCompletionScreen", needsAccount: true },
  "islamic/daily_prayer": { screen: "ReligiousPracticeScreen" },
  "islamic/dictionary": { screen: "DictionaryScreen" },
  "islamic/famous_prayer": prayers("famousPray"),
  "islamic/mafatih": { screen: "MafatihScreen" },
  "islamic/mafati": { screen: "MafatihScreen" },
  "islamic/nahjul": { screen: "NahjolbalagheScreen" },
  "islamic/prayer": { screen: "PrayerTextsHubScreen" },
  "islamic/quran": { screen: "QuranAlarmPage" },
  "islamic/special_prayer": prayers("imamZamanSpecial"),
  "islamic/islamic/special_ prayer": prayers("imamZamanSpecial"),
  "islamic/activity_prayer": prayers("activityPray"),
  "islamic/mehr_mahdavi": { screen: "CharityScreen" },
  "islamic/mehr_orvani": { screen: "CharityScreen" },
  "islamic/zekr_counter": { screen: "counter_screen" },
  "islamic/sahife": { screen: "SahifehScreen" },
  "school/competitions": { screen: "CompetitionsPage", needsAccount: true },
  "school/course": { screen: "MyCourseEntryScreen", needsAccount: true },
  "school/doubts": { screen: "DoubtListScreen" },
  "school/idea": { screen: "IdeasHomeScreen" },
  "school/ideas": { screen: "IdeasHomeScreen" },
  "school/library": { screen: "LibraryHomeScreen" },
  "tools/calendar": { screen: "CalendarMainScreen" },
  "tools/tools/go_to_dateTime": { screen: "CalendarMainScreen", ask: askForDate },
  "tools/calculate_between_dates": { screen: "DaysBetweenDatesScreen" },
  "tools/Calculate_between_dates": { screen: "DaysBetweenDatesScreen" },
  "tools/contact_us": { screen: "SupportTicketsPage", needsAccount: true },
  "tools/date_conversion": { screen: "DateConversionScreen" },
  "tools/financial_support": { screen: "FinancialSupportScreen", needsAccount: true },
  "tools/notes_and_reminders": { screen: "NotesAndRemindersScreen" },
  "tools/organization": { screen: "OrganisationsScreen" },
  "tools/qibla_compass": { screen: "QiblaCompassScreen" },
};

/** By link: the kind of contents, as the service counts them, that the list of contents shows. */
const contentTypes: Readonly<Record<string, number>> = {
  "childish/childrens_story": 34,
  "childish/clip_and_drawing": 33,
  "childish/game": 32,
  "childish/orvanis_upbringing": 35,
  "childish/mahdavis_upbringing": 35,
  "childish/children_book": 37,
  "childish/childrens_poetry": 36,
  "childish/children_waiting": 38,
  "media/anthem": 12,
  "media/voice_memo": 14,
  "media/audio_story": 15,
  "media/eulogies": 2,
  "media/clip": 8,
  "media/music": 7,
  "media/podcast": 1,
  "media/radio": 13,
  "media/pictures": 9,
  "media/speech": 1001,
  "media/textual_note": 22,
  "media/pack": 21,
  "school/podcast": 1,
  "school/articles": 6,
  "school/hadic": 3,
  "school/maaref": 18,
  "school/news": 21,
  "school/pack": 21,
  "school/poems": 19,
  "school/sms": 20,
  "school/testament": 17,
  "school/text_story": 11,
  "school/lecture": 10,
  "school/file": 16,
};

/** Links of apps that the service may offer already and that are still to come. */
const idleLinks: readonly string[] = [
  "islamic/namaz_management",
  "tools/ai_service",
  "tools/live_stream",
  "tools/shop",
  "tools/time_management",
];

/** What an app's link opens: "nothing" for a known one without a screen, undefined for one that nobody knows. */
export function findAppTarget({ link, title, icon }: HomeApp): AppTarget | "nothing" | undefined {
  const linkKey = appLinkKey(link);
  if (Object.hasOwn(screenTargets, linkKey)) return screenTargets[linkKey];
  if (Object.hasOwn(contentTypes, linkKey)) {
    return { screen: "ContentTypeListScreen", values: { type: contentTypes[linkKey]!, title, icon } };
  }
  return idleLinks.includes(linkKey) ? "nothing" : undefined;
}
