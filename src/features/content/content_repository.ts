import { ApiClient } from "../../core/api/api_client";
import { buildApiUrl, type QueryParameters } from "../../core/api/api_url";
import type { JsonRecord } from "../../core/api/json_record";
import { readAnswerItem, readAnswerList } from "../../core/api/read_answer";
import { serviceRegistry } from "../../core/registry/service_registry";
import { type ContentCategory, readContentCategory } from "./records/content_category";
import { type ContentDetails, readContentDetails } from "./records/content_details";
import type { ContentKind } from "./records/content_kind";
import { type ContentSummary, readContentList, readContentSummary } from "./records/content_summary";
import { type FavoriteFolder, readFavoriteFolder } from "./records/favorite_folder";
import { type FilterSet, readFilterSet } from "./records/filter_set";

/** Which contents a list shows; all of them when nothing is given. */
export interface ContentFilter {
  /** What stands in their titles. */
  readonly query?: string;
  readonly kind?: ContentKind;
  /** Only what the editors have put forward. */
  readonly isChosen?: boolean;
  /** A section of the home page. */
  readonly portalId?: number;
  /** One of the categories of all contents, or of those of a section. */
  readonly categoryId?: number;
  readonly portalCategoryId?: number;
  readonly filterItemIds?: readonly number[];
}

/** Where a page begins: at its number, or after the last content shown; 0 for the first page. */
export interface PageStart {
  readonly page?: number;
  readonly lastId?: number;
}

export const contentPageSize = 30;

export class ContentRepository {
  readonly #client = serviceRegistry.get(ApiClient);

  async countContents(signal?: AbortSignal): Promise<number> {
    const path = "content/contentApi/getCountContents/";
    return (await this.#get(path, { isChosenGeneral: false }, signal)).record("data").integer("count") ?? 0;
  }

  async readContents(
    filter: ContentFilter,
    start: PageStart,
    signal?: AbortSignal,
  ): Promise<ContentSummary[]> {
    const query = buildQuery(filter, start);
    return readContentList(await this.#get("content/contentApi/getContents/", query, signal));
  }

  /** The contents that have one of the tags. */
  async readTagged(tagNames: readonly string[], signal?: AbortSignal): Promise<ContentSummary[]> {
    const query = { tagName: tagNames, count: 100 };
    return readContentList(await this.#get("content/contentApi/getContents/", query, signal));
  }

  async countMatching(filter: ContentFilter, signal?: AbortSignal): Promise<number> {
    return this.#countByNumbers(buildQuery(filter, {}), signal);
  }

  /** The contents that were opened most, in that order. */
  async readMostViewed(
    filter: ContentFilter,
    start: PageStart,
    signal?: AbortSignal,
  ): Promise<ContentSummary[]> {
    const path = "content/contentApi/getMostVisitedContents/";
    return readAnswerList(await this.#get(path, buildQuery(filter, start), signal), readContentSummary);
  }

  async readContent(id: number, signal?: AbortSignal): Promise<ContentDetails> {
    const answer = await this.#get("content/contentApi/getContent/", { id }, signal);
    return readAnswerItem(answer, readContentDetails);
  }

  /** What the signed-in user has bookmarked of a kind. */
  async readFavorites(kind: ContentKind, signal?: AbortSignal): Promise<FavoriteFolder[]> {
    const answer = await this.#get(
      "content/contentApi/getFavoritesContents/",
      { contentType_id: kind.id },
      signal,
    );
    return readAnswerList(answer, readFavoriteFolder);
  }

  /** What the contents can be filtered by. */
  async readFilterSets(): Promise<FilterSet[]> {
    const answer = await this.#get("filter/filterApi/getFilters/", { project: 1 });
    return readAnswerList(answer, readFilterSet);
  }

  /** How many contents have at least one of the filter's items. */
  async countFiltered(filterItemIds: readonly number[], signal?: AbortSignal): Promise<number> {
    return this.#countByNumbers({ filterItem_ids: filterItemIds }, signal);
  }

  /** The categories of one kind of contents, all or those put forward; without a kind, the latter alone. */
  async readCategories(
    kind: ContentKind | undefined,
    isChosen: boolean,
    signal?: AbortSignal,
  ): Promise<ContentCategory[]> {
    const query = { isChosen: isChosen || kind === undefined, contentType_id: kind?.id };
    const answer = await this.#get("category/categoryApi/getContentCategories/", query, signal);
    return readAnswerList(answer, readContentCategory);
  }

  /** The categories of a section, with a text in their names where one is given. */
  async readPortalCategories(
    portalId: number,
    query: string | undefined,
    signal?: AbortSignal,
  ): Promise<ContentCategory[]> {
    const path = "category/categoryPortalApi/getCategoriesPortal/";
    const answer = await this.#get(path, { portal_id: portalId, queryString: query }, signal);
    return readAnswerList(answer.record("data"), readContentCategory);
  }

  async #countByNumbers(query: QueryParameters, signal?: AbortSignal): Promise<number> {
    const answer = await this.#get("filter/filterApi/getContentNumbers/", query, signal);
    const count = answer.integer("data");
    if (count === undefined) throw new Error("The answer has no number of contents");
    return count;
  }

  async #get(path: string, query: QueryParameters, signal?: AbortSignal): Promise<JsonRecord> {
    return (await this.#client.getApiRequest(buildApiUrl(path), { query, signal })).json;
  }
}

const buildQuery = (
  { query, kind, isChosen = false, portalId, categoryId, portalCategoryId, filterItemIds }: ContentFilter,
  start: PageStart,
): QueryParameters => ({
  queryString: query,
  portal_id: portalId,
  // The service takes one or the other.
  category_id: portalId === undefined ? categoryId : undefined,
  categoryPortal_id: portalCategoryId,
  filterItems: filterItemIds,
  contentType_id: kind?.id,
  isChosenGeneral: isChosen,
  count: contentPageSize,
  page: start.page || undefined,
  lastId: start.lastId || undefined,
});
