import { ApiClient } from "../../../core/api/api_client";
import { buildApiUrl } from "../../../core/api/api_url";
import { serviceRegistry } from "../../../core/registry/service_registry";
import { type ItemKind, type ItemRef, itemIdEntry } from "../item_ref";

/** What a user can set on an item and take away again. */
export type Mark = "like" | "bookmark";

const paths = {
  like: {
    find: "like/likeApi/getLike",
    add: "like/likeApi/addlike/",
    remove: "like/likeApi/removeLike/",
  },
  bookmark: {
    find: "favorite/favoriteApi/getFavorite",
    add: "favorite/favoriteApi/addFavorite/",
    remove: "favorite/favoriteApi/disableFavorite/",
  },
} as const satisfies Record<Mark, object>;

/** Of these the service is asked for a mark without a slash at the end of the path. */
const kindsWithoutSlash: readonly ItemKind[] = ["content", "dic"];

/** The kind of content that words of the dictionary count as. */
const dictionaryKindId = 1;

/** The service's likes and bookmarks. Each has an id of its own. */
export class MarkRepository {
  readonly #client = serviceRegistry.get(ApiClient);

  async find(mark: Mark, { kind, id }: ItemRef, signal?: AbortSignal): Promise<string | undefined> {
    const url = buildApiUrl(paths[mark].find + (kindsWithoutSlash.includes(kind) ? "" : "/"));
    const { json } = await this.#client.getApiRequest(url, { query: { id, type: kind }, signal });
    return json.record("data").text("_id");
  }

  async add(mark: Mark, item: ItemRef, contentKindId?: number): Promise<string | undefined> {
    const kindId = item.kind === "dic" ? dictionaryKindId : (contentKindId ?? null);
    const body = { ...itemIdEntry(item), ...(mark === "bookmark" && { contentType_id: kindId }) };
    const { json } = await this.#client.postApiRequest(buildApiUrl(paths[mark].add, { lang: true }), body);
    return json.record("data").text("_id");
  }

  /** Posts of organisations lose their marks by their own number. */
  async remove(mark: Mark, item: ItemRef, markId?: string): Promise<void> {
    const body = item.kind === "organization" ? itemIdEntry(item) : { id: markId };
    await this.#client.deleteApiRequest(buildApiUrl(paths[mark].remove, { lang: true }), body);
  }
}
