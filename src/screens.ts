import type { ComponentType } from "react";
import type { ScreenType } from "./core/navigation/navigator";
import type { AppUser, UserCity } from "./core/session/app_user";
import type { Programme } from "./features/abstinence/records/programme";
import type { ReportCardArguments } from "./features/abstinence/report_card/report_card_screen";
import type { SentCode } from "./features/account/verification_code/verification_code_screen";
import type { AzanAlarm } from "./features/azan/alarms/azan_alarm";
import type { AzanSettingsArguments } from "./features/azan/settings_screen/azan_settings_screen";
import type { ActsListArguments } from "./features/calendar/acts_list/acts_list_screen";
import type { DayActsArguments } from "./features/calendar/day_acts/day_acts_screen";
import type { CalendarArguments } from "./features/calendar/main_page/calendar_main_screen";
import type { OccasionsArguments } from "./features/calendar/occasions_at_a_glance/occasions_at_a_glance_screen";
import type { CampaignSummary } from "./features/campaigns/records/campaign";
import type { ContentCategoryArguments } from "./features/content/categories/content_category_screen";
import type { ContentFilter } from "./features/content/content_repository";
import type { ContentDetailsArguments } from "./features/content/details/content_details_screen";
import type { ContentKindArguments } from "./features/content/kind_tabs/content_kind_tabs_screen";
import type { ContentCategory } from "./features/content/records/content_category";
import type { CategoryPickerArguments } from "./features/content/search/category_picker_screen";
import type { ContentSection } from "./features/content/section/section_banner";
import type { Exam, ExamResult } from "./features/courses/exams/exam";
import type { CourseContentArguments } from "./features/courses/lesson/course_content_screen";
import type { SessionContentsArguments } from "./features/courses/lesson/session_contents_screen";
import type { CourseMainArguments } from "./features/courses/main/course_main_screen";
import type { CourseDetails } from "./features/courses/records/course";
import type { CityOfCourse } from "./features/courses/registration/course_identity_review_screen";
import type { RemindedSession } from "./features/courses/reminders/course_reminders";
import type { CountingRun } from "./features/dhikr/counting/run_store";
import type { DictionarySubject } from "./features/dictionary/dictionary";
import type { DoubtCategory } from "./features/doubts/records/doubt";
import type {
  DoubtSearchArguments,
  DoubtSearchResultsArguments,
} from "./features/doubts/search/doubt_search_arguments";
import type { PinEditorArguments } from "./features/home/pin_editor/pin_editor_screen";
import type { SectionAppsArguments } from "./features/home/section_apps/section_apps_screen";
import { HomeShellScreen } from "./features/home/shell/home_shell_screen";
import type { IdeaDetailsArguments } from "./features/ideas/details/idea_details_screen";
import type { OwnIdea } from "./features/ideas/records/own_idea";
import type { IdeaTopicArguments } from "./features/ideas/topics/idea_topic_screen";
import type { BookArguments } from "./features/library/details/book_detail_screen";
import type { BookQuery } from "./features/library/library_repository";
import type { BookCategory } from "./features/library/records/book";
import type { FullScreenVideoArguments } from "./features/media/video/full_screen_video_screen";
import type { ReminderPeriod } from "./features/notes/data/reminder_periods";
import type { Note } from "./features/notes/records/note";
import type { Reminder } from "./features/notes/records/reminder";
import type { OrganisationPageArguments } from "./features/organisations/page/organisation_page_screen";
import type { PostsViewerArguments } from "./features/organisations/posts/posts_viewer_screen";
import type { CityPickerArguments } from "./features/places/city_picker/city_picker_screen";
import type { PrayerCategoryArguments } from "./features/prayer_books/collections/prayer_category_screen";
import type { PrayerCollectionArguments } from "./features/prayer_books/collections/prayer_collection_screen";
import type { PrayerFavoritesArguments } from "./features/prayer_books/favorites/prayer_favorites_screen";
import type { BookCategoryArguments } from "./features/prayer_books/mafatih/mafatih_category_screen";
import type { NahjolChapterArguments } from "./features/prayer_books/nahjol/nahjol_chapter_screen";
import type { PrayerReaderArguments } from "./features/prayer_books/reader/prayer_reader_holder";
import type { SearchedTexts } from "./features/prayer_books/sources/searched_texts";
import type { QuranFavoritesArguments } from "./features/quran/favorites/quran_favorites_tabs_screen";
import type { QuranReaderArguments } from "./features/quran/reader/quran_reader_holder";
import type { QuranSettingsArguments } from "./features/quran/reader/settings/quran_settings_screen";
import type { CommentsArguments } from "./features/reactions/comments/comments_screen";
import type { SectionResultsArguments } from "./features/search/section_results/create_hit_list";
import type { PortalConversationArguments } from "./features/tickets/conversation/portal_conversation_screen";
import type { TeacherConversationArguments } from "./features/tickets/conversation/teacher_conversation_screen";
import type { TicketConversationArguments } from "./features/tickets/conversation/ticket_conversation_screen";
import type { TicketSummary } from "./features/tickets/records/ticket";
import type { ListSort } from "./ui/lists/list_sort";
import type {
  QuestionsOverviewArguments,
  QuestionsOverviewResult,
} from "./ui/questions/questions_overview_screen";

type ScreenComponent<Arguments> = ComponentType<{ args: Arguments }>;

/** A screen's code, loaded when it is first opened, with what it takes and what it gives back. */
export interface ScreenDefinition<Arguments = undefined, Result = undefined> {
  readonly load: () => ScreenComponent<Arguments> | Promise<ScreenComponent<Arguments>>;
  /** It closes with a result, which the screen below waits for. */
  readonly isAwaited: boolean;
  /** Only for the types: such a result. */
  readonly result?: Result;
}

const screen = <Arguments = undefined>(
  load: ScreenDefinition<Arguments>["load"],
): ScreenDefinition<Arguments> => ({ load, isAwaited: false });

const awaitedScreen = <Arguments, Result>(
  load: ScreenDefinition<Arguments>["load"],
): ScreenDefinition<Arguments, Result> => ({ load, isAwaited: true });

/**
 * Every screen of the app by its route name. The names also stand in links, notifications and closing rules:
 * never change one.
 */
export const screens = {
  // The main page. It is a part of the app's first file, since every start shows it.
  MainPage: screen(() => HomeShellScreen),
  SectionAppsScreen: screen<SectionAppsArguments>(
    async () => (await import("./features/home/section_apps/section_apps_screen")).SectionAppsScreen,
  ),
  PinEditorScreen: screen<PinEditorArguments>(
    async () => (await import("./features/home/pin_editor/pin_editor_screen")).PinEditorScreen,
  ),

  // Account
  auth: screen(async () => (await import("./features/account/login/login_screen")).LoginScreen),
  VerificationCodeScreen: awaitedScreen<SentCode, true>(
    async () =>
      (await import("./features/account/verification_code/verification_code_screen")).VerificationCodeScreen,
  ),
  PrivacyPolicyScreen: awaitedScreen<undefined, boolean>(
    async () => (await import("./features/account/privacy_policy/privacy_policy_screen")).PrivacyPolicyScreen,
  ),
  ProfileEditorScreen: awaitedScreen<undefined, AppUser>(
    async () => (await import("./features/account/profile_editor/profile_editor_screen")).ProfileEditorScreen,
  ),
  IdentityFormScreen: awaitedScreen<undefined, AppUser>(
    async () => (await import("./features/account/identity_form/identity_form_screen")).IdentityFormScreen,
  ),
  PasswordSettingsScreen: screen(
    async () =>
      (await import("./features/account/password_settings/password_settings_screen")).PasswordSettingsScreen,
  ),
  AppAccessSettingsScreen: awaitedScreen<undefined, true>(
    async () =>
      (await import("./features/account/app_access_settings/app_access_settings_screen"))
        .AppAccessSettingsScreen,
  ),
  CityPickerScreen: awaitedScreen<CityPickerArguments, UserCity>(
    async () => (await import("./features/places/city_picker/city_picker_screen")).CityPickerScreen,
  ),
  CalendarCityScreen: screen(
    async () => (await import("./features/places/city_list/calendar_city_screen")).CalendarCityScreen,
  ),
  QiblaCompassScreen: screen(
    async () => (await import("./features/qibla/qibla_compass_screen")).QiblaCompassScreen,
  ),

  // Azan
  AzanSettingsScreen: screen<AzanSettingsArguments | undefined>(
    async () => (await import("./features/azan/settings_screen/azan_settings_screen")).AzanSettingsScreen,
  ),
  AzanReportsScreen: screen(
    async () => (await import("./features/azan/reports_screen/azan_reports_screen")).AzanReportsScreen,
  ),
  AzanRingScreen: screen<AzanAlarm>(
    async () => (await import("./features/azan/ringing/azan_ring_screen")).AzanRingScreen,
  ),

  // Calendar
  CalendarMainScreen: screen<CalendarArguments | undefined>(
    async () => (await import("./features/calendar/main_page/calendar_main_screen")).CalendarMainScreen,
  ),
  DateConversionScreen: screen(
    async () => (await import("./features/calendar/date_tools/date_conversion_screen")).DateConversionScreen,
  ),
  DaysBetweenDatesScreen: screen(
    async () =>
      (await import("./features/calendar/date_tools/days_between_dates_screen")).DaysBetweenDatesScreen,
  ),
  OccasionsAtAGlanceScreen: screen<OccasionsArguments>(
    async () =>
      (await import("./features/calendar/occasions_at_a_glance/occasions_at_a_glance_screen"))
        .OccasionsAtAGlanceScreen,
  ),
  ReligiousPracticeScreen: screen<DayActsArguments | undefined>(
    async () => (await import("./features/calendar/day_acts/day_acts_screen")).DayActsScreen,
  ),
  ActsListScreen: screen<ActsListArguments>(
    async () => (await import("./features/calendar/acts_list/acts_list_screen")).ActsListScreen,
  ),

  // The forty days of abstinence
  AbstinencesPage: screen(
    async () => (await import("./features/abstinence/lists/abstinences_screen")).AbstinencesScreen,
  ),
  JoinPublicProgrammeScreen: screen<Programme>(
    async () => (await import("./features/abstinence/join/join_programme_screen")).JoinProgrammeScreen,
  ),
  CreateProgrammeScreen: awaitedScreen<undefined, Programme>(
    async () =>
      (await import("./features/abstinence/creation/create_programme_screen")).CreateProgrammeScreen,
  ),
  AbstinenceProgrammeScreen: awaitedScreen<{ id: number }, true>(
    async () => (await import("./features/abstinence/programme/programme_screen")).ProgrammeScreen,
  ),
  AbstinenceHistoryScreen: screen(
    async () =>
      (await import("./features/abstinence/history/abstinence_history_screen")).AbstinenceHistoryScreen,
  ),
  AbstinenceReportCardScreen: screen<ReportCardArguments>(
    async () => (await import("./features/abstinence/report_card/report_card_screen")).ReportCardScreen,
  ),

  // Messages of the service
  AnnouncementsScreen: screen(
    async () => (await import("./features/announcements/announcements_screen")).AnnouncementsScreen,
  ),

  // Contents
  content_details: screen<ContentDetailsArguments>(
    async () => (await import("./features/content/details/content_details_screen")).ContentDetailsScreen,
  ),
  CommentsScreen: screen<CommentsArguments>(
    async () => (await import("./features/reactions/comments/comments_screen")).CommentsScreen,
  ),
  ContentKindTabsPage: screen<ContentKindArguments>(
    async () => (await import("./features/content/kind_tabs/content_kind_tabs_screen")).ContentKindTabsScreen,
  ),
  ContentSearchScreen: screen<ContentKindArguments | undefined>(
    async () => (await import("./features/content/search/content_search_screen")).ContentSearchScreen,
  ),
  ContentTypeListScreen: screen<ContentSection>(
    async () => (await import("./features/content/section/content_section_screen")).ContentSectionScreen,
  ),
  SectionSearchScreen: screen<ContentSection>(
    async () => (await import("./features/content/section/section_search_screen")).SectionSearchScreen,
  ),
  ContentCategoryScreen: screen<ContentCategoryArguments>(
    async () => (await import("./features/content/categories/content_category_screen")).ContentCategoryScreen,
  ),
  CategoryPickerScreen: awaitedScreen<CategoryPickerArguments, ContentCategory>(
    async () => (await import("./features/content/search/category_picker_screen")).CategoryPickerScreen,
  ),
  ContentFilterScreen: screen(
    async () => (await import("./features/content/filter/content_filter_screen")).ContentFilterScreen,
  ),
  FilteredContentsScreen: screen<ContentFilter>(
    async () => (await import("./features/content/filter/filtered_contents_screen")).FilteredContentsScreen,
  ),

  // The Quran
  QuranCompletionScreen: screen(
    async () => (await import("./features/quran/completion/quran_completion_screen")).QuranCompletionScreen,
  ),
  CompletionReportsScreen: screen(
    async () =>
      (await import("./features/quran/completion/completion_reports_screen")).CompletionReportsScreen,
  ),
  CompletionReminderScreen: screen(
    async () =>
      (await import("./features/quran/completion/completion_reminder_screen")).CompletionReminderScreen,
  ),
  QuranAlarmPage: screen(async () => (await import("./features/quran/menu/quran_alarm_page")).QuranAlarmPage),
  QuranIndexScreen: screen(
    async () => (await import("./features/quran/index_page/quran_index_screen")).QuranIndexScreen,
  ),
  QuranFavoritesTabsScreen: screen<QuranFavoritesArguments | undefined>(
    async () =>
      (await import("./features/quran/favorites/quran_favorites_tabs_screen")).QuranFavoritesTabsScreen,
  ),
  ImamVerseListScreen: screen(
    async () => (await import("./features/quran/imam_verses/imam_verse_list_screen")).ImamVerseListScreen,
  ),
  QuranTextSearchScreen: screen(
    async () => (await import("./features/quran/text_search/quran_text_search_screen")).QuranTextSearchScreen,
  ),
  QuranReaderScreen: screen<QuranReaderArguments>(
    async () => (await import("./features/quran/reader/quran_reader_screen")).QuranReaderScreen,
  ),
  // The same, opened by the sound that plays.
  quran_offline_details: screen<QuranReaderArguments>(
    async () => (await import("./features/quran/reader/quran_reader_screen")).QuranReaderScreen,
  ),
  quran_details: screen<{ readonly id: number }>(
    async () =>
      (await import("./features/quran/server_page/quran_page_details_screen")).QuranPageDetailsScreen,
  ),
  QuranSettingsScreen: screen<QuranSettingsArguments>(
    async () => (await import("./features/quran/reader/settings/quran_settings_screen")).QuranSettingsScreen,
  ),

  // The prayer books
  PrayerTextsHubScreen: screen(
    async () => (await import("./features/prayer_books/hub/prayer_texts_hub_screen")).PrayerTextsHubScreen,
  ),
  PrayerLastSeenScreen: screen(
    async () =>
      (await import("./features/prayer_books/last_seen/prayer_last_seen_screen")).PrayerLastSeenScreen,
  ),
  PrayerFavoritesScreen: screen<PrayerFavoritesArguments>(
    async () =>
      (await import("./features/prayer_books/favorites/prayer_favorites_screen")).PrayerFavoritesScreen,
  ),
  PrayerCollectionScreen: screen<PrayerCollectionArguments>(
    async () =>
      (await import("./features/prayer_books/collections/prayer_collection_screen")).PrayerCollectionScreen,
  ),
  PrayerCategoryScreen: screen<PrayerCategoryArguments>(
    async () =>
      (await import("./features/prayer_books/collections/prayer_category_screen")).PrayerCategoryScreen,
  ),
  MafatihScreen: screen(
    async () => (await import("./features/prayer_books/mafatih/mafatih_screen")).MafatihScreen,
  ),
  MafatihCategoryScreen: screen<BookCategoryArguments>(
    async () =>
      (await import("./features/prayer_books/mafatih/mafatih_category_screen")).MafatihCategoryScreen,
  ),
  SahifehScreen: screen(
    async () => (await import("./features/prayer_books/sahifeh/sahifeh_screen")).SahifehScreen,
  ),
  SahifehCategoryScreen: screen<BookCategoryArguments>(
    async () =>
      (await import("./features/prayer_books/sahifeh/sahifeh_category_screen")).SahifehCategoryScreen,
  ),
  NahjolbalagheScreen: screen(
    async () => (await import("./features/prayer_books/nahjol/nahjolbalaghe_screen")).NahjolbalagheScreen,
  ),
  NahjolChapterScreen: screen<NahjolChapterArguments>(
    async () => (await import("./features/prayer_books/nahjol/nahjol_chapter_screen")).NahjolChapterScreen,
  ),
  PrayerSearchScreen: screen<SearchedTexts>(
    async () => (await import("./features/prayer_books/search/prayer_search_screen")).PrayerSearchScreen,
  ),
  prayer_details: screen<PrayerReaderArguments>(
    async () => (await import("./features/prayer_books/reader/prayer_reader_screen")).PrayerDetailsScreen,
  ),
  mafatih_details: screen<PrayerReaderArguments>(
    async () => (await import("./features/prayer_books/reader/prayer_reader_screen")).MafatihDetailsScreen,
  ),
  sahifeh_details: screen<PrayerReaderArguments>(
    async () => (await import("./features/prayer_books/reader/prayer_reader_screen")).SahifehDetailsScreen,
  ),
  nahjolbalaghe_details: screen<PrayerReaderArguments>(
    async () => (await import("./features/prayer_books/reader/prayer_reader_screen")).NahjolDetailsScreen,
  ),
  sahifeh_kamel_detail: screen<PrayerReaderArguments>(
    async () =>
      (await import("./features/prayer_books/reader/prayer_reader_screen")).SahifehKamelDetailsScreen,
  ),
  PrayerSettingsScreen: screen(
    async () =>
      (await import("./features/prayer_books/settings/prayer_settings_screen")).PrayerSettingsScreen,
  ),

  // The dictionary
  DictionaryScreen: screen(
    async () => (await import("./features/dictionary/dictionary_screen")).DictionaryScreen,
  ),
  DictionarySubjectWordsScreen: screen<DictionarySubject>(
    async () => (await import("./features/dictionary/subject_words_screen")).DictionarySubjectWordsScreen,
  ),
  DictionarySearchScreen: screen(
    async () =>
      (await import("./features/dictionary/search/dictionary_search_screen")).DictionarySearchScreen,
  ),

  // Organisations
  OrganisationsScreen: screen(
    async () => (await import("./features/organisations/organisations_screen")).OrganisationsScreen,
  ),
  PortalPageScreen: screen<OrganisationPageArguments>(
    async () =>
      (await import("./features/organisations/page/organisation_page_screen")).OrganisationPageScreen,
  ),
  PortalPostsViewerScreen: screen<PostsViewerArguments>(
    async () => (await import("./features/organisations/posts/posts_viewer_screen")).PostsViewerScreen,
  ),

  // Search
  GlobalSearchScreen: screen(
    async () => (await import("./features/search/global_search/global_search_screen")).GlobalSearchScreen,
  ),
  SectionResultsScreen: screen<SectionResultsArguments>(
    async () =>
      (await import("./features/search/section_results/section_results_screen")).SectionResultsScreen,
  ),

  // Downloads
  DownloadManagementScreen: screen(
    async () =>
      (await import("./features/files/management/download_management_screen")).DownloadManagementScreen,
  ),

  // Videos
  FullScreenVideoScreen: awaitedScreen<FullScreenVideoArguments, number>(
    async () => (await import("./features/media/video/full_screen_video_screen")).FullScreenVideoScreen,
  ),

  // The campaigns
  SpecialCampaignScreen: screen(
    async () => (await import("./features/campaigns/special/special_campaign_screen")).SpecialCampaignScreen,
  ),
  PrivateCampaignScreen: screen<{ readonly id: number }>(
    async () => (await import("./features/campaigns/counter/private_campaign_screen")).PrivateCampaignScreen,
  ),
  PeopleCampaignsScreen: screen(
    async () => (await import("./features/campaigns/lists/people_campaigns_screen")).PeopleCampaignsScreen,
  ),
  MyCampaignsScreen: screen(
    async () => (await import("./features/campaigns/lists/my_campaigns_screen")).MyCampaignsScreen,
  ),
  CreatePrivateCampaignScreen: awaitedScreen<undefined, CampaignSummary>(
    async () => (await import("./features/campaigns/creation/create_campaign_screen")).CreateCampaignScreen,
  ),

  // The dhikr counter
  counter_screen: screen(async () => (await import("./features/dhikr/counter/counter_screen")).CounterScreen),
  DhikrHistoryScreen: awaitedScreen<undefined, CountingRun>(
    async () => (await import("./features/dhikr/history/dhikr_history_screen")).DhikrHistoryScreen,
  ),
  AddDhikrScreen: awaitedScreen<undefined, number>(
    async () => (await import("./features/dhikr/saved/add_dhikr_screen")).AddDhikrScreen,
  ),

  // Courses
  MyCourseEntryScreen: screen(
    async () => (await import("./features/courses/my_course/my_course_entry_screen")).MyCourseEntryScreen,
  ),
  MyCourseScreen: screen(
    async () => (await import("./features/courses/my_course/my_course_screen")).MyCourseScreen,
  ),
  CourseDetailsScreen: screen<{ readonly id: number }>(
    async () => (await import("./features/courses/details/course_details_screen")).CourseDetailsScreen,
  ),
  CourseMainScreen: awaitedScreen<CourseMainArguments, true>(
    async () => (await import("./features/courses/main/course_main_screen")).CourseMainScreen,
  ),
  SessionContentsScreen: screen<SessionContentsArguments>(
    async () => (await import("./features/courses/lesson/session_contents_screen")).SessionContentsScreen,
  ),
  CourseContentScreen: screen<CourseContentArguments>(
    async () => (await import("./features/courses/lesson/course_content_screen")).CourseContentScreen,
  ),
  CourseSettingsScreen: screen<readonly RemindedSession[]>(
    async () => (await import("./features/courses/settings/course_settings_screen")).CourseSettingsScreen,
  ),
  CourseCitySelectionScreen: screen<CourseDetails>(
    async () =>
      (await import("./features/courses/registration/course_city_selection_screen"))
        .CourseCitySelectionScreen,
  ),
  CourseIdentityReviewScreen: screen<CityOfCourse>(
    async () =>
      (await import("./features/courses/registration/course_identity_review_screen"))
        .CourseIdentityReviewScreen,
  ),
  CoursePaymentScreen: screen<CityOfCourse>(
    async () => (await import("./features/courses/registration/course_payment_screen")).CoursePaymentScreen,
  ),
  CourseTermsScreen: screen(
    async () => (await import("./features/courses/registration/course_terms_screen")).CourseTermsScreen,
  ),

  // Conversations
  SupportTicketsPage: screen(
    async () => (await import("./features/tickets/ticket_list/support_tickets_page")).SupportTicketsPage,
  ),
  NewTicketScreen: awaitedScreen<undefined, TicketSummary>(
    async () => (await import("./features/tickets/new_ticket/new_ticket_screen")).NewTicketScreen,
  ),
  TicketConversationScreen: awaitedScreen<TicketConversationArguments, boolean>(
    async () =>
      (await import("./features/tickets/conversation/ticket_conversation_screen")).TicketConversationScreen,
  ),
  PortalConversationScreen: screen<PortalConversationArguments>(
    async () =>
      (await import("./features/tickets/conversation/portal_conversation_screen")).PortalConversationScreen,
  ),
  TeacherConversationScreen: screen<TeacherConversationArguments>(
    async () =>
      (await import("./features/tickets/conversation/teacher_conversation_screen")).TeacherConversationScreen,
  ),

  // Donations, and the page about the app
  FinancialSupportScreen: screen(
    async () =>
      (await import("./features/charity/financial_support/financial_support_screen")).FinancialSupportScreen,
  ),
  CharityScreen: screen(
    async () => (await import("./features/charity/campaign/charity_screen")).CharityScreen,
  ),
  CharityCampaignDetailsScreen: screen(
    async () =>
      (await import("./features/charity/campaign/charity_campaign_details_screen"))
        .CharityCampaignDetailsScreen,
  ),
  CampaignDonationScreen: screen(
    async () => (await import("./features/charity/campaign/campaign_donation_screen")).CampaignDonationScreen,
  ),
  AboutUsScreen: screen(async () => (await import("./features/about/about_us_screen")).AboutUsScreen),

  // Questions and answers
  DoubtListScreen: screen(
    async () => (await import("./features/doubts/list/doubt_list_screen")).DoubtListScreen,
  ),
  DoubtTopicsScreen: screen(
    async () => (await import("./features/doubts/topics/doubt_topics_screen")).DoubtTopicsScreen,
  ),
  DoubtTopicScreen: screen<DoubtCategory>(
    async () => (await import("./features/doubts/topics/doubt_topic_screen")).DoubtTopicScreen,
  ),
  DoubtDetailsScreen: screen<{ id: number }>(
    async () => (await import("./features/doubts/details/doubt_details_screen")).DoubtDetailsScreen,
  ),
  DoubtSearchScreen: screen<DoubtSearchArguments | undefined>(
    async () => (await import("./features/doubts/search/doubt_search_screen")).DoubtSearchScreen,
  ),
  DoubtSearchResultsScreen: screen<DoubtSearchResultsArguments>(
    async () =>
      (await import("./features/doubts/search/doubt_search_results_screen")).DoubtSearchResultsScreen,
  ),
  AskDoubtScreen: screen(async () => (await import("./features/doubts/ask/ask_doubt_screen")).AskDoubtScreen),
  DoubtsHistoryScreen: screen(
    async () => (await import("./features/doubts/history/doubts_history_screen")).DoubtsHistoryScreen,
  ),

  // Ideas
  IdeasHomeScreen: screen(
    async () => (await import("./features/ideas/list/ideas_home_screen")).IdeasHomeScreen,
  ),
  IdeaTopicsScreen: screen<ListSort>(
    async () => (await import("./features/ideas/topics/idea_topics_screen")).IdeaTopicsScreen,
  ),
  IdeaTopicScreen: awaitedScreen<IdeaTopicArguments, ListSort>(
    async () => (await import("./features/ideas/topics/idea_topic_screen")).IdeaTopicScreen,
  ),
  IdeaSearchScreen: screen(
    async () => (await import("./features/ideas/search/idea_search_screen")).IdeaSearchScreen,
  ),
  IdeaSearchResultsScreen: screen<string>(
    async () => (await import("./features/ideas/search/idea_search_results_screen")).IdeaSearchResultsScreen,
  ),
  IdeaDetailsScreen: screen<IdeaDetailsArguments>(
    async () => (await import("./features/ideas/details/idea_details_screen")).IdeaDetailsScreen,
  ),
  MyIdeasScreen: screen(async () => (await import("./features/ideas/own/my_ideas_screen")).MyIdeasScreen),
  MyIdeaDetailsScreen: screen<{ readonly id: number }>(
    async () => (await import("./features/ideas/own/my_idea_details_screen")).MyIdeaDetailsScreen,
  ),
  SubmitIdeaScreen: awaitedScreen<undefined, true>(
    async () => (await import("./features/ideas/form/idea_form_screen")).IdeaFormScreen,
  ),
  EditIdeaScreen: awaitedScreen<OwnIdea, OwnIdea>(
    async () => (await import("./features/ideas/form/idea_form_screen")).IdeaFormScreen,
  ),

  // Exams and competitions
  ExamRunnerScreen: awaitedScreen<Exam, ExamResult>(
    async () => (await import("./features/courses/exams/exam_runner_screen")).ExamRunnerScreen,
  ),
  QuestionsOverviewScreen: awaitedScreen<QuestionsOverviewArguments, QuestionsOverviewResult>(
    async () => (await import("./ui/questions/questions_overview_screen")).QuestionsOverviewScreen,
  ),
  CompetitionsPage: screen(
    async () => (await import("./features/competitions/page/competitions_page")).CompetitionsPage,
  ),
  CompetitionQuestionsScreen: screen<number>(
    async () =>
      (await import("./features/competitions/play/competition_questions_screen")).CompetitionQuestionsScreen,
  ),
  CompetitionReportCardScreen: screen<number>(
    async () =>
      (await import("./features/competitions/results/report_card_screen")).CompetitionReportCardScreen,
  ),
  CompetitionAnswerSheetScreen: screen<number>(
    async () =>
      (await import("./features/competitions/results/answer_sheet_screen")).CompetitionAnswerSheetScreen,
  ),

  // The library
  LibraryHomeScreen: screen(
    async () => (await import("./features/library/home/library_home_screen")).LibraryHomeScreen,
  ),
  LibraryCategoryScreen: screen<BookCategory>(
    async () => (await import("./features/library/category/library_category_screen")).LibraryCategoryScreen,
  ),
  BookDetailScreen: screen<BookArguments>(
    async () => (await import("./features/library/details/book_detail_screen")).BookDetailScreen,
  ),
  LibraryFilterScreen: screen(
    async () => (await import("./features/library/filter/library_filter_screen")).LibraryFilterScreen,
  ),
  LibraryFilterResultsScreen: screen<BookQuery>(
    async () =>
      (await import("./features/library/filter/library_filter_results_screen")).LibraryFilterResultsScreen,
  ),
  LibrarySearchScreen: screen(
    async () => (await import("./features/library/search/library_search_screen")).LibrarySearchScreen,
  ),
  LibrarySearchResultsScreen: screen<string>(
    async () =>
      (await import("./features/library/search/library_search_results_screen")).LibrarySearchResultsScreen,
  ),

  // Notes and reminders
  NotesAndRemindersScreen: screen(
    async () => (await import("./features/notes/hub/notes_and_reminders_screen")).NotesAndRemindersScreen,
  ),
  NotesRemindersSearchScreen: screen(
    async () =>
      (await import("./features/notes/hub/notes_reminders_search_screen")).NotesRemindersSearchScreen,
  ),
  NotesListScreen: screen(
    async () => (await import("./features/notes/notes_list/notes_list_screen")).NotesListScreen,
  ),
  NotesSearchScreen: screen(
    async () => (await import("./features/notes/notes_list/notes_search_screen")).NotesSearchScreen,
  ),
  NewNoteScreen: screen(async () => (await import("./features/notes/note/note_screen")).NoteScreen),
  NoteDetailsScreen: screen<Note>(async () => (await import("./features/notes/note/note_screen")).NoteScreen),
  NotifiedNoteScreen: screen<{ readonly id: number }>(
    async () => (await import("./features/notes/note/notified_note_screen")).NotifiedNoteScreen,
  ),
  ReminderListScreen: screen<ReminderPeriod>(
    async () => (await import("./features/notes/reminder_list/reminder_list_screen")).ReminderListScreen,
  ),
  ReminderSearchScreen: screen<ReminderPeriod>(
    async () => (await import("./features/notes/reminder_list/reminder_search_screen")).ReminderSearchScreen,
  ),
  ReminderDetailsScreen: screen<{ readonly id: number }>(
    async () => (await import("./features/notes/reminder/reminder_details_screen")).ReminderDetailsScreen,
  ),
  ReminderFormScreen: screen<Reminder | undefined>(
    async () => (await import("./features/notes/reminder/reminder_form_screen")).ReminderFormScreen,
  ),

  RequiredPermissionsScreen: awaitedScreen<undefined, true>(
    async () => (await import("./features/settings/required_permissions_screen")).RequiredPermissionsScreen,
  ),

  AppSettingsScreen: screen(
    async () => (await import("./features/settings/app_settings_screen")).AppSettingsScreen,
  ),
};

type TypesOf<Table> = {
  [Name in keyof Table]: Table[Name] extends ScreenDefinition<infer Arguments, infer Result>
    ? ScreenType<Arguments, Result>
    : never;
};

declare module "./core/navigation/navigator" {
  interface ScreenTypes extends TypesOf<typeof screens> {}
}
