import { ApiClient } from "../../../core/api/api_client";
import { buildApiUrl } from "../../../core/api/api_url";
import type { JsonRecord } from "../../../core/api/json_record";
import { serviceRegistry } from "../../../core/registry/service_registry";
import type { TextKey } from "../../../l10n/texts";
import type { ItemKind } from "../../reactions";
import { readDoubtItem, readIdeaItem, readTitledItem, type SectionItem } from "../section_item";

export interface FavoriteSection {
  readonly name: TextKey;
  readonly kind: ItemKind;
  readonly path: string;
  readonly readItem: (json: JsonRecord) => SectionItem | undefined;
  /** Requests name each page. The others send its number as their last id, and none for the first. */
  readonly hasPages?: boolean;
  /** It answers with all of them at once. */
  readonly isWhole?: boolean;
  readonly emptyMessage: TextKey;
}

export const favoriteSections: readonly FavoriteSection[] = [
  {
    name: "doubts",
    kind: "doubt",
    path: "doubt/doubtApi/getFavoriteDoubts/",
    readItem: readDoubtItem,
    isWhole: true,
    emptyMessage: "noDoubts",
  },
  {
    name: "dictionary",
    kind: "dic",
    path: "dictionary/dictionaryApi/getFavoriteDics/",
    readItem: readTitledItem("name", (id, word) => ({ screen: "content_details", values: { id, word } })),
    emptyMessage: "noWordFavorites",
  },
  {
    name: "ideas",
    kind: "idea",
    path: "idea/ideaApi/getFavoriteIdeas/",
    readItem: readIdeaItem,
    emptyMessage: "noIdeaFavorites",
  },
  {
    name: "posts",
    kind: "organization",
    path: "organizationsContent/contentApi/getFavoritesContents/",
    readItem: readTitledItem("title", (id) => ({
      screen: "PortalPostsViewerScreen",
      values: { postIds: [id], title: "" },
    })),
    hasPages: true,
    emptyMessage: "no_content_found",
  },
];

/** A page of them. */
export async function readFavorites(
  { path, readItem, hasPages }: FavoriteSection,
  page: number,
  signal: AbortSignal,
): Promise<SectionItem[]> {
  const query = hasPages ? { page } : { lastId: page > 1 ? page : undefined };
  const { json } = await serviceRegistry
    .get(ApiClient)
    .getApiRequest(buildApiUrl(path, { lang: true }), { query, signal });
  // Where there is nothing, no list comes.
  return json.records("data", readItem);
}
