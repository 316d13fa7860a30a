import { ApiClient } from "../../../core/api/api_client";
import { buildApiUrl } from "../../../core/api/api_url";
import type { JsonRecord } from "../../../core/api/json_record";
import { readAnswerList } from "../../../core/api/read_answer";
import type { ScreenTaking } from "../../../core/navigation/navigator";
import { serviceRegistry } from "../../../core/registry/service_registry";
import { formatCalendarDatePattern } from "../../../dates/format_calendar_date";
import { serverMomentFromJsonOrNull } from "../../../dates/server_date_object";
import { text } from "../../../l10n/texts";
import { readProgramme } from "../../abstinence";
import { readContentList } from "../../content";
import { filterParameters } from "../records/search_filter";
import type { SearchHit } from "../records/search_hit";
import type { SearchSection } from "../records/search_section";
import type { SearchRequest } from "./search_request";

interface ServiceSource {
  readonly path: string;
  /** Its answers are not cut into pages: for more, it is asked for a longer one. */
  readonly isWhole?: boolean;
  readonly readHits: (answer: JsonRecord) => SearchHit[];
}

type ServiceSection = Exclude<SearchSection, "apps" | "prayers" | "quran">;

const sources: Readonly<Record<ServiceSection, ServiceSource>> = {
  courses: {
    path: "course/courseApi/getCourses/",
    isWhole: true,
    readHits: (answer) =>
      readAnswerList(answer, (course) => ({
        ...readHit(course, "name", "CourseDetailsScreen"),
        subtitle: text(course.integer("type") === 0 ? "in_person" : "online"),
      })),
  },
  dictionary: {
    path: "dictionary/dictionaryApi/getDics/",
    readHits: (answer) => readAnswerList(answer.record("data"), readWord, "dictionary"),
  },
  doubts: {
    path: "doubt/doubtApi/getDoubts/",
    // Where nothing is found, no list comes.
    readHits: (answer) =>
      answer.records("data", (doubt) => readHit(doubt, "questionText", "DoubtDetailsScreen")),
  },
  ideas: {
    path: "idea/ideaApi/getIdeas/",
    readHits: (answer) => answer.records("data", (idea) => readHit(idea, "title", "IdeaDetailsScreen")),
  },
  library: {
    path: "book/bookApi/getBooks/",
    readHits: (answer) =>
      readAnswerList(
        answer.record("data"),
        (book) => ({
          ...readHit(book, "name", "BookDetailScreen"),
          subtitle: book.records("authors", (author) => author.text("name")?.trim()).join("، "),
        }),
        "books",
      ),
  },
  competitions: {
    path: "competition/competitionApi/getCompetitions/",
    isWhole: true,
    readHits: (answer) =>
      readAnswerList(answer, (competition) =>
        competition.flag("isHistory") ? undefined : readCompetition(competition),
      ),
  },
  abstinences: {
    path: "leaveSin/leaveSinApi/getLeaveSins/",
    readHits: (answer) =>
      readAnswerList(answer, (json) => {
        const hit = readHit(json, "", "AbstinenceProgrammeScreen");
        const programme = readProgramme(json)!;
        const isJoined = programme.participate || programme.isPrivate;
        return {
          ...hit,
          title: programme.category?.name ?? text("no_translate"),
          subtitle: programme.isPrivate ? "شخصی" : "عمومی",
          target: isJoined ? hit.target : { screen: "JoinPublicProgrammeScreen", values: { ...programme } },
        };
      }),
  },
  contents: {
    path: "content/contentApi/getContents/",
    readHits: (answer) =>
      readContentList(answer).map(({ id, title, image = "" }) => ({
        key: id,
        title,
        image,
        target: { screen: "content_details", values: { id } },
      })),
  },
};

/** What the service answers to a search in one of its sections. */
export async function askSection(section: ServiceSection, request: SearchRequest): Promise<JsonRecord> {
  const { query, filter, count, page, signal } = request;
  const { path, isWhole } = sources[section];
  const range = isWhole ? { count: count * (page + 1) } : { count, page: page || undefined };
  const narrowed = filterParameters(filter);
  const answer = await serviceRegistry.get(ApiClient).getApiRequest(buildApiUrl(path), {
    // The service takes portals under the right name in other places, so they go out under both.
    query: { queryString: query, ...range, ...narrowed, portal_id: narrowed.potal_id },
    signal,
  });
  return answer.json;
}

/** Searches a section whose texts lie with the service. */
export const searchService = async (section: ServiceSection, request: SearchRequest): Promise<SearchHit[]> =>
  sources[section].readHits(await askSection(section, request));

function readName(json: JsonRecord, titleKey: string) {
  const key = json.integer("id");
  if (key === undefined) throw new Error("A search result has no id");
  return { key, title: json.text(titleKey)?.trim() || text("no_translate") };
}

function readHit(json: JsonRecord, titleKey: string, screen: ScreenTaking<{ id: number }>): SearchHit {
  const name = readName(json, titleKey);
  return { ...name, target: { screen, values: { id: name.key } } };
}

function readWord(json: JsonRecord): SearchHit {
  const { key, title } = readName(json, "name");
  return { key, title, target: { screen: "content_details", values: { id: key, word: title } } };
}

/** The app shows competitions in one list alone. */
function readCompetition(competition: JsonRecord): SearchHit {
  const start = serverMomentFromJsonOrNull(competition.record("startDateObj").value);
  return {
    ...readName(competition, "title"),
    subtitle: start ? formatCalendarDatePattern(start.calendarDate, "d MMMM - H:mm") : undefined,
    target: { screen: "CompetitionsPage" },
  };
}
