import { ApiClient, type ApiRequestOptions } from "../../../core/api/api_client";
import { buildApiUrl } from "../../../core/api/api_url";
import type { JsonRecord } from "../../../core/api/json_record";
import { readAnswerItem, readAnswerList } from "../../../core/api/read_answer";
import { serviceRegistry } from "../../../core/registry/service_registry";
import type { RowCondition } from "../../../core/sync/row_sync";
import { columnContains } from "../../../l10n/contains_text";
import type { ListSort } from "../../../ui/lists/list_sort";
import {
  type Doubt,
  type DoubtCategory,
  type DoubtItem,
  readDoubt,
  readDoubtCategory,
} from "../records/doubt";
import { doubtSync } from "./doubt_sync";

/** Which questions a list shows. */
export interface DoubtFilter {
  readonly answers?: "text" | "voice";
  readonly categoryId?: number;
  /** What the question contains. */
  readonly words?: string;
}

async function ask(path: string, options: ApiRequestOptions = {}): Promise<JsonRecord> {
  const url = buildApiUrl(`doubt/doubtApi/${path}/`, { lang: true });
  return (await serviceRegistry.get(ApiClient).getApiRequest(url, options)).json;
}

const paths: Readonly<Record<ListSort, string>> = {
  newest: "getDoubts",
  chosen: "getDoubts",
  mostViewed: "mostVisitedDoubts",
};

/**
 * The next questions after one of them; the first ones after 0. The newest come from the phone as soon as it has them,
 * the others from the service.
 */
export async function listDoubts(
  filter: DoubtFilter,
  sort: ListSort,
  after: number,
  signal: AbortSignal,
): Promise<DoubtItem[]> {
  // Only a search, which finds other spellings there, waits until the phone has them.
  if (sort === "newest" && (filter.words || (await doubtSync.isFilled()))) {
    return listStoredDoubts(filter, after);
  }
  const json = await ask(paths[sort], {
    signal,
    query: {
      lastId: after || undefined,
      queryString: filter.words,
      category_id: filter.categoryId,
      isChosen: sort === "chosen",
      type: filter.answers && (filter.answers === "text" ? 1 : 2),
    },
  });
  // Where nothing is found, no list comes.
  return json.records("data", readDoubt);
}

async function listStoredDoubts(
  { answers, categoryId, words }: DoubtFilter,
  after: number,
): Promise<DoubtItem[]> {
  const conditions: RowCondition[] = [];
  if (categoryId !== undefined) conditions.push(["category_id = ?", categoryId]);
  if (answers) conditions.push([`answerVoice IS ${answers === "voice" ? "NOT " : ""}NULL`]);
  if (words) conditions.push(columnContains("questionText", words));
  const rows = await doubtSync.listNewest("doubts", "SELECT * FROM doubts", after, conditions);
  const categories = new Map((await readStoredCategories()).map((category) => [category.id, category]));
  return rows.flatMap((row) => readStoredDoubt(row, categories) ?? []);
}

const readStoredCategories = async (): Promise<DoubtCategory[]> =>
  (await doubtSync.query("SELECT * FROM doubt_categories")).flatMap((row) => readDoubtCategory(row) ?? []);

function readStoredDoubt(row: JsonRecord, categories: ReadonlyMap<number, DoubtCategory>): Doubt | undefined {
  const doubt = readDoubt(row);
  return doubt && { ...doubt, category: categories.get(row.integer("category_id") ?? 0) };
}

/** The phone's copy. */
export async function findStoredDoubt(id: number): Promise<Doubt | undefined> {
  const [row] = await doubtSync.query("SELECT * FROM doubts WHERE id = ?", [id]);
  if (!row) return undefined;
  const categories = await readStoredCategories();
  return readStoredDoubt(row, new Map(categories.map((category) => [category.id, category])));
}

export const loadDoubt = async (id: number, signal: AbortSignal): Promise<Doubt> =>
  readAnswerItem(await ask("getDoubt", { query: { id }, signal }), readDoubt);

/** The questions that the user has asked. */
export const listOwnDoubts = async (signal?: AbortSignal): Promise<DoubtItem[]> =>
  (await ask("getUserDoubts", { signal })).records("data", readDoubt);

/** From the phone; from the service as long as it has none. */
export async function listDoubtCategories(signal: AbortSignal): Promise<DoubtCategory[]> {
  const stored = await readStoredCategories();
  if (stored.length > 0) return stored;
  const url = buildApiUrl("doubt/categoryApi/getCategories/");
  const { json } = await serviceRegistry.get(ApiClient).getApiRequest(url, { signal });
  return readAnswerList(json, readDoubtCategory);
}

export async function addDoubt(categoryId: number, question: string): Promise<void> {
  const url = buildApiUrl("doubt/doubtApi/addDoubt/", { lang: true });
  const body = { category_id: categoryId, questionText: question };
  await serviceRegistry.get(ApiClient).postApiRequest(url, body);
}
