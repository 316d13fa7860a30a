import type { ScreenName, ScreenTypes } from "../../src/core/navigation/navigator";
import { todayInUserCalendar } from "../../src/dates/calendar_date_time";
import { AbstinenceRepository } from "../../src/features/abstinence/abstinence_repository";
import { loadDayActs } from "../../src/features/calendar/data/day_acts";
import { ContentRepository } from "../../src/features/content/content_repository";
import { CourseRepository } from "../../src/features/courses/course_repository";
import { listDictionarySubjects } from "../../src/features/dictionary/dictionary";
import { PinsHolder } from "../../src/features/home/apps/pins_holder";
import { HomeRepository } from "../../src/features/home/home_repository";
import { listIdeaCategories } from "../../src/features/ideas/data/idea_repository";
import { addIdea, listOwnIdeas } from "../../src/features/ideas/data/own_idea_repository";
import { LibraryRepository } from "../../src/features/library/library_repository";
import { saveNote } from "../../src/features/notes/data/note_store";
import { saveReminder } from "../../src/features/notes/data/reminder_store";
import { OrganisationRepository } from "../../src/features/organisations/organisation_repository";
import { listPrayerCategories } from "../../src/features/prayer_books/sources/book_indexes";
import { loadQuranVerses } from "../../src/features/quran/reader/load_quran_verses";
import { AnswersHolder } from "../../src/ui/questions/answers_holder";

type ArgumentsOf<Name extends ScreenName> = ScreenTypes[Name]["arguments"];

/** The screens that cannot be opened by their names alone. */
type ScreenWithArguments = {
  [Name in ScreenName]: undefined extends ArgumentsOf<Name> ? never : Name;
}[ScreenName];

type Maker<Name extends ScreenName> = () => ArgumentsOf<Name> | Promise<ArgumentsOf<Name>>;

const text = "یادداشت";
const cityOfCourse = async () => {
  const courses = new CourseRepository();
  const [first] = await courses.readCourses("inPerson");
  const course = await courses.readCourse(first!.id);
  return { course, city: course.cities[0]! };
};
/** The first free course, which the user then takes part in. */
const joinCourse = async () => {
  const courses = new CourseRepository();
  const free = (await courses.readCourses("nonAttendance"))[0]!;
  await courses.addInvoice(free.id);
  return courses.readCourse(free.id);
};
const findLesson = async () => (await new CourseRepository().readLessons((await joinCourse()).id))[0]!;
const findOwnIdea = async () => {
  const [category] = await listIdeaCategories(new AbortController().signal);
  await addIdea({ title: text, description: text, categoryId: category!.id, file: undefined });
  return (await listOwnIdeas(0))[0]!;
};
const findContent = async () => (await new ContentRepository().readContents({}, {}))[0]!;
const findPrayerCategory = async () => (await listPrayerCategories("famousPray"))[0]!;
const section = { type: 1, title: "مهدویت" };
const video = "/stand-in/videos/test.mp4";
const tomorrow = () => new Date(Date.now() + 86_400_000);
const addReminder = () =>
  saveReminder({
    title: text,
    description: text,
    location: null,
    link: null,
    reminderTime: tomorrow().getTime(),
    color: 1,
    categoryId: 1,
    alerts: [10],
    repeats: false,
  });

/** What each of them shows here: something that the stand-in of the service or the phone holds. */
export const screenArguments: { readonly [Name in ScreenWithArguments]: Maker<Name> } & {
  readonly [Name in ScreenName]?: Maker<Name>;
} = {
  SectionAppsScreen: async () => {
    const home = new HomeRepository();
    return { section: (await home.fetchApps())[0]!, pins: new PinsHolder(home) };
  },
  PinEditorScreen: () => ({ pins: new PinsHolder(new HomeRepository()) }),
  VerificationCodeScreen: () => ({ kind: "phone", value: "09123456789", sentAt: Date.now() }),
  CityPickerScreen: () => ({}),
  AzanRingScreen: () => ({ at: Date.now(), time: "noon", minutesBefore: 0, city: "تهران" }),
  OccasionsAtAGlanceScreen: () => ({ year: todayInUserCalendar().year }),
  ActsListScreen: async () => {
    const date = todayInUserCalendar();
    return { title: "اعمال", acts: (await loadDayActs(date)).weekly, kind: "weekly", date };
  },
  JoinPublicProgrammeScreen: async () => (await new AbstinenceRepository().readProgrammes("public")).at(-1)!,
  AbstinenceProgrammeScreen: async () => {
    const abstinence = new AbstinenceRepository();
    const [programme] = await abstinence.readProgrammes("public");
    await abstinence.join(programme!.id);
    return programme!;
  },
  AbstinenceReportCardScreen: async () => (await new AbstinenceRepository().readHistory())[0]!,
  content_details: findContent,
  CommentsScreen: async () => ({ kind: "content", id: (await findContent()).id, title: "نظرات" }),
  ContentKindTabsPage: () => ({}),
  ContentTypeListScreen: () => section,
  SectionSearchScreen: () => section,
  ContentCategoryScreen: () => ({ id: 1, name: "تقویم" }),
  CategoryPickerScreen: () => ({}),
  FilteredContentsScreen: () => ({ query: "ماه" }),
  QuranReaderScreen: () => ({ sura: 1 }),
  quran_offline_details: () => ({ juz: 30 }),
  quran_details: () => ({ id: 1001 }),
  QuranSettingsScreen: async () => {
    const location = { kind: "sura", number: 1 } as const;
    return { location, exegetes: (await loadQuranVerses(location)).exegetes };
  },
  PrayerFavoritesScreen: () => ({ kind: "pray" }),
  PrayerCollectionScreen: () => ({ book: "famousPray" }),
  PrayerCategoryScreen: async () => ({ book: "famousPray", category: await findPrayerCategory() }),
  MafatihCategoryScreen: () => ({ category: { id: 1, title: "باب", count: 1 } }),
  SahifehCategoryScreen: () => ({ category: { id: 1, title: "باب", count: 1 } }),
  NahjolChapterScreen: () => ({ type: 0 }),
  PrayerSearchScreen: () => ({ kind: "mafatih" }),
  prayer_details: () => ({ id: 1, book: "famousPray" }),
  mafatih_details: () => ({ id: 1 }),
  sahifeh_details: () => ({ id: 1 }),
  nahjolbalaghe_details: () => ({ id: 1 }),
  sahifeh_kamel_detail: () => ({ id: 1 }),
  DictionarySubjectWordsScreen: async () => (await listDictionarySubjects())[0]!,
  PortalPageScreen: () => ({ id: 1 }),
  PortalPostsViewerScreen: async () => {
    const posts = await new OrganisationRepository().readPosts({ organisationId: 1 });
    return { postIds: posts.map(({ id }) => id), title: "پست‌ها" };
  },
  SectionResultsScreen: () => ({ section: "quran", query: "نور" }),
  FullScreenVideoScreen: () => ({ link: video }),
  PrivateCampaignScreen: () => ({ id: 1 }),
  CourseDetailsScreen: () => ({ id: 1 }),
  MyCourseScreen: async () => void (await joinCourse()),
  CourseMainScreen: joinCourse,
  SessionContentsScreen: findLesson,
  CourseContentScreen: async () => {
    const { contentId, title } = await findLesson();
    return { id: contentId, title };
  },
  CourseSettingsScreen: () => [{ id: 1, title: text, course: { name: text }, start: tomorrow() }],
  ExamRunnerScreen: async () => {
    const { id } = await joinCourse();
    return { courseId: id, examId: id };
  },
  CourseCitySelectionScreen: async () => (await cityOfCourse()).course,
  CourseIdentityReviewScreen: cityOfCourse,
  CoursePaymentScreen: cityOfCourse,
  TicketConversationScreen: () => ({ id: 1 }),
  PortalConversationScreen: () => ({ id: 1, name: "کتابخانه" }),
  TeacherConversationScreen: async () => ({
    sessionId: (await findLesson()).id,
    teacher: { id: 1, name: "مدرس" },
  }),
  DoubtTopicScreen: () => ({ id: 1, name: "تقویم" }),
  DoubtDetailsScreen: () => ({ id: 1 }),
  DoubtSearchResultsScreen: () => ({ words: "ماه" }),
  IdeaTopicsScreen: () => "newest",
  IdeaTopicScreen: () => ({ topic: { id: 1, name: "فرهنگی", ideaCount: 10 }, sort: "newest" }),
  IdeaSearchResultsScreen: () => "مسجد",
  IdeaDetailsScreen: () => ({ id: 1, walks: true }),
  MyIdeaDetailsScreen: findOwnIdea,
  EditIdeaScreen: findOwnIdea,
  CompetitionQuestionsScreen: () => 1,
  QuestionsOverviewScreen: () => ({
    questions: [{ id: 1, number: 1, text: "کدام ماه؟", choices: [{ id: 1, number: 1, text: "مهر" }] }],
    answers: new AnswersHolder(async () => true),
    endLabel: "پایان",
    endQuestion: { title: "پایان", children: "تمام شد؟" },
  }),
  CompetitionReportCardScreen: () => 4,
  CompetitionAnswerSheetScreen: () => 4,
  LibraryCategoryScreen: async () => (await new LibraryRepository().readCategories())[0]!,
  BookDetailScreen: () => ({ id: 1 }),
  LibraryFilterResultsScreen: () => ({ sort: "newest" }),
  LibrarySearchResultsScreen: () => "ماه",
  NoteDetailsScreen: () => saveNote({ title: text, description: text, reminderTime: null }),
  NotifiedNoteScreen: async () => ({
    id: (await saveNote({ title: text, description: text, reminderTime: null })).id,
  }),
  ReminderListScreen: () => "all",
  ReminderSearchScreen: () => "all",
  ReminderDetailsScreen: async () => ({ id: (await addReminder())!.id }),
};
