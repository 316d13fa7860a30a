import { ApiClient } from "../../core/api/api_client";
import { buildApiUrl, type QueryParameters } from "../../core/api/api_url";
import { JsonRecord } from "../../core/api/json_record";
import { readAnswerItem, readAnswerList } from "../../core/api/read_answer";
import { serviceRegistry } from "../../core/registry/service_registry";
import { hasAccessToken } from "../../core/session/session_tokens";
import {
  type Organisation,
  type OrganisationSummary,
  readOrganisation,
  readOrganisationCategory,
  readOrganisationSummary,
} from "./records/organisation";
import {
  type OrganisationPost,
  type PostKind,
  type PostMarks,
  postKinds,
  readOrganisationPost,
} from "./records/organisation_post";

/** Which posts a list shows. */
export interface PostFilter {
  readonly organisationId?: number;
  readonly categoryId?: number;
  readonly kind?: PostKind;
  readonly postIds?: readonly number[];
  /** How many at most. */
  readonly count?: number;
}

/** Posts that an organisation shows together under a title, as round pictures or as a banner. */
export interface PostBundle {
  readonly id: number;
  readonly title: string;
  readonly image?: string;
  readonly postIds: readonly number[];
}

const contentsPath = "organizationsContent/contentApi/getContents/";

/** The organisations of the service, their posts, and what the user has to do with them. */
export class OrganisationRepository {
  readonly #client = serviceRegistry.get(ApiClient);

  async readOrganisation(id: number, signal?: AbortSignal): Promise<Organisation> {
    const [answer, isFollowed] = await Promise.all([
      this.#get("organizationsPortal/portalApi/getPortal/", { id }, signal),
      this.#readFollowed(id),
    ]);
    const organisation = readAnswerItem(answer, readOrganisation);
    return { ...organisation, isFollowed: isFollowed ?? organisation.isFollowed };
  }

  async findOrganisations(
    filter: { readonly words?: string; readonly groupId?: number; readonly page?: number },
    signal?: AbortSignal,
  ): Promise<OrganisationSummary[]> {
    const { words, groupId, page } = filter;
    const query = { queryString: words?.trim() || undefined, page, categoryPortal_id: groupId };
    const answer = await this.#get("organizationsPortal/portalApi/getPortals/", query, signal);
    return readAnswerList(answer, readOrganisationSummary);
  }

  async setFollowed(id: number, isFollowed: boolean): Promise<void> {
    const url = buildApiUrl("organizationsPortal/userPortalApi/toggleUserPortal/");
    await this.#client.postApiRequest(url, { portal_id: id, status: isFollowed ? 1 : 0 });
  }

  async readPosts(
    { organisationId, categoryId, kind, postIds, count }: PostFilter,
    page?: number,
    signal?: AbortSignal,
  ): Promise<OrganisationPost[]> {
    const query = {
      contentType_id: kind && postKinds[kind],
      portal_id: organisationId,
      category_id: categoryId,
      page,
      count,
      chosen: kind ? undefined : 1,
      content_ids: postIds,
    };
    const answer = await this.#get(contentsPath, query, signal);
    return readAnswerList(answer, readOrganisationPost);
  }

  /** By the posts' numbers. */
  async readMarks(ids: readonly number[], signal?: AbortSignal): Promise<ReadonlyMap<number, PostMarks>> {
    const url = buildApiUrl("comment/commentApi/getPostsCommonInfoMobile/", { lang: true });
    const { json } = await this.#client.postApiRequest(url, { ids, type: "organization" }, { signal });
    const answer = json.record("data");
    const [liked, bookmarked] = [answer.list("liked"), answer.list("favourited")];
    return new Map(
      answer.records("counts", (counts) => {
        const id = counts.integer("id");
        if (id === undefined) return undefined;
        const marks = {
          likes: counts.integer("likes") ?? 0,
          comments: counts.integer("comments") ?? 0,
          isLiked: liked?.includes(id) ?? false,
          isBookmarked: bookmarked?.includes(id) ?? false,
        };
        return [id, marks] as const;
      }),
    );
  }

  /** The parts into which an organisation has sorted its posts. */
  async readCollections(id: number, signal?: AbortSignal): Promise<PostBundle[]> {
    const query = { portal_id: id, count: 1000 };
    const answer = await this.#get("organizationsContent/widgetApi/getWidgets/", query, signal);
    return readAnswerList(answer, (json) => {
      const postIds = (json.list("content_ids") ?? []).filter((one) => typeof one === "number");
      return readBundle(json, json.record("content").address("coverImage"), postIds);
    });
  }

  async readBanners(id: number, signal?: AbortSignal): Promise<PostBundle[]> {
    const answer = await this.#get(contentsPath, { isSlider: true, portalId: id }, signal);
    return readAnswerList(answer, (json) => {
      const isEmpty = !json.list("items")?.length;
      return readBundle(json, json.address("coverImage"), isEmpty ? [] : [json.integer("id")!]);
    });
  }

  /** The numbers of the categories whose news the user is told of. */
  async readSubscriptions(id: number): Promise<number[]> {
    const path = "organizationsPortal/userPortalNotifApi/getMyPortalNotif/";
    const answer = await this.#get(path, { portal_id: id });
    return readAnswerList(answer, (json) => readOrganisationCategory(json.record("category"))?.id);
  }

  async saveSubscriptions(id: number, categoryIds: readonly number[]): Promise<void> {
    const path = "organizationsPortal/userPortalNotifApi/setUserPortalNotif/";
    const body = { portal_id: id, category_ids: categoryIds };
    await this.#client.putApiRequest(buildApiUrl(path), body);
  }

  /** Whether the user follows it; nothing where that can't be learnt. */
  async #readFollowed(id: number): Promise<boolean | undefined> {
    if (!hasAccessToken()) return undefined;
    const url = buildApiUrl("organizationsPortal/userPortalApi/getMyPortalsMobile/");
    try {
      const { json } = await this.#client.postApiRequest(url, { id: [id] });
      return new JsonRecord(json.list("data")?.[0]).flag("hasFollowed");
    } catch {
      return undefined;
    }
  }

  async #get(path: string, query: QueryParameters, signal?: AbortSignal): Promise<JsonRecord> {
    const url = buildApiUrl(path);
    return (await this.#client.getApiRequest(url, { query, signal })).json;
  }
}

function readBundle(
  json: JsonRecord,
  image: string | undefined,
  postIds: readonly number[],
): PostBundle | undefined {
  const id = json.integer("id");
  const title = json.text("title");
  return id === undefined || title === undefined ? undefined : { id, title, image, postIds };
}
