import { ApiClient, type ApiRequestOptions } from "../../../core/api/api_client";
import { buildApiUrl } from "../../../core/api/api_url";
import type { JsonRecord } from "../../../core/api/json_record";
import { readAnswerItem, readAnswerList } from "../../../core/api/read_answer";
import { serviceRegistry } from "../../../core/registry/service_registry";
import type { RowCondition } from "../../../core/sync/row_sync";
import { columnContains } from "../../../l10n/contains_text";
import { currentLanguage } from "../../../l10n/language";
import { localizedMapValue } from "../../../l10n/localized_map_value";
import { text } from "../../../l10n/texts";
import type { ListSort } from "../../../ui/lists/list_sort";
import { type Idea, type IdeaTopic, readIdea, readStoredIdea } from "../records/idea";
import { ideaSync } from "./idea_sync";

/** Which ideas a list shows. */
export interface IdeaFilter {
  readonly categoryId?: number;
  /** What the description contains. */
  readonly words?: string;
}

/** The ideas of the phone with what belongs to them. */
const selectIdeas = `SELECT ideas.*, users.name, userName, avatar, idea_categories.name AS categoryName,
  enName AS enCategoryName, arName AS arCategoryName, urName AS urCategoryName
  FROM ideas LEFT JOIN users ON users.id = user_id
  LEFT JOIN idea_categories ON idea_categories.id = category_id`;

export const ideaAddress = (path: string): string => buildApiUrl(`idea/ideaApi/${path}/`);

export const askForIdeas = async (path: string, options: ApiRequestOptions): Promise<JsonRecord> =>
  (await serviceRegistry.get(ApiClient).getApiRequest(ideaAddress(path), options)).json;

const paths: Readonly<Record<ListSort, string>> = {
  newest: "getIdeas",
  chosen: "getIdeas",
  mostViewed: "mostVisitedIdeas",
};

/**
 * The next ideas after one of them; the first ones after 0. The newest come from the phone as soon as it has them,
 * the others from the service.
 */
export async function listIdeas(
  filter: IdeaFilter,
  sort: ListSort,
  after: number,
  signal: AbortSignal,
): Promise<Idea[]> {
  // Only a search, which finds other spellings there, waits until the phone has them.
  if (sort === "newest" && (filter.words || (await ideaSync.isFilled()))) {
    return listStoredIdeas(filter, after);
  }
  const json = await askForIdeas(paths[sort], {
    signal,
    query: {
      lastId: after || undefined,
      category_id: filter.categoryId,
      queryString: filter.words,
      isChosen: sort === "chosen" ? 1 : 0,
    },
  });
  // Where there is nothing, no list comes.
  return json.records("data", readIdea);
}

async function listStoredIdeas({ categoryId, words }: IdeaFilter, after: number): Promise<Idea[]> {
  const { code } = currentLanguage();
  const conditions: RowCondition[] = [];
  if (categoryId !== undefined) conditions.push(["category_id = ?", categoryId]);
  if (words) {
    const column = code === "fa" ? "description" : `${code}Description`;
    conditions.push(columnContains(column, words));
  }
  return (await ideaSync.listNewest("ideas", selectIdeas, after, conditions)).map(readStoredIdea);
}

/** The phone's copy, or the service's where there is none. */
export async function loadIdea(id: number, signal: AbortSignal): Promise<Idea> {
  const [stored] = await ideaSync.query(`${selectIdeas} WHERE ideas.id = ?`, [id]);
  if (stored) return readStoredIdea(stored);
  return readAnswerItem(await askForIdeas("getIdea", { query: { id }, signal }), readIdea);
}

/** The number of the idea that was published after another one, or before it. */
export async function findNeighbour(id: number, side: "next" | "previous"): Promise<number | undefined> {
  await ideaSync.fill();
  const [found] = await ideaSync.query(
    side === "next"
      ? "SELECT id FROM ideas WHERE id > ? ORDER BY id LIMIT 1"
      : "SELECT id FROM ideas WHERE id < ? ORDER BY id DESC LIMIT 1",
    [id],
  );
  return found?.integer("id");
}

/** From the phone; from the service, which doesn't count their ideas, as long as it has none. */
export async function listIdeaTopics(signal: AbortSignal): Promise<IdeaTopic[]> {
  const topics = await ideaSync.query(
    `SELECT idea_categories.*, count(ideas.id) AS ideaCount FROM idea_categories
      LEFT JOIN ideas ON category_id = idea_categories.id GROUP BY idea_categories.id ORDER BY idea_categories.id`,
  );
  if (topics.length === 0) return listIdeaCategories(signal);
  return topics.map((topic) => ({
    id: topic.integer("id")!,
    name: localizedMapValue(topic.members, "name") ?? "",
    ideaCount: topic.integer("ideaCount")!,
  }));
}

/** What a user chooses from for an idea of his own. */
export async function listIdeaCategories(signal: AbortSignal): Promise<IdeaTopic[]> {
  const url = buildApiUrl("category/categoryApi/getCategoriesName");
  const { json } = await serviceRegistry.get(ApiClient).getApiRequest(url, { signal });
  return readAnswerList(json, (category) => {
    const id = category.integer("id");
    return id === undefined ? undefined : { id, name: category.text("name") ?? text("no_translate") };
  });
}
