import { ApiClient } from "../../../core/api/api_client";
import { buildApiUrl } from "../../../core/api/api_url";
import { readAnswerList } from "../../../core/api/read_answer";
import type { ScreenTarget } from "../../../core/navigation/navigator";
import { serviceRegistry } from "../../../core/registry/service_registry";
import type { TextKey } from "../../../l10n/texts";
import type { ItemKind } from "../../reactions";

/** Something that the user has bookmarked in another part of the app. */
export interface Favorite {
  readonly id: number;
  readonly title: string;
}

export interface FavoriteSection {
  readonly name: TextKey;
  readonly kind: ItemKind;
  readonly path: string;
  /** Where the service has the title. */
  readonly titleKey: string;
  /** Requests name each page. The others send its number as their last id, and none for the first. */
  readonly hasPages?: boolean;
  /** It answers with all of them at once. */
  readonly isWhole?: boolean;
  readonly emptyMessage: TextKey;
  readonly targetOf: (favorite: Favorite) => ScreenTarget;
}

export const favoriteSections: readonly FavoriteSection[] = [
  {
    name: "doubts",
    kind: "doubt",
    path: "doubt/doubtApi/getFavoriteDoubts/",
    titleKey: "questionText",
    isWhole: true,
    emptyMessage: "noDoubts",
    targetOf: ({ id }) => ({ screen: "DoubtDetailsScreen", values: { id } }),
  },
  {
    name: "dictionary",
    kind: "dic",
    path: "dictionary/dictionaryApi/getFavoriteDics/",
    titleKey: "name",
    emptyMessage: "noWordFavorites",
    targetOf: ({ id, title }) => ({ screen: "content_details", values: { id, word: title } }),
  },
  {
    name: "ideas",
    kind: "idea",
    path: "idea/ideaApi/getFavoriteIdeas/",
    titleKey: "title",
    emptyMessage: "noIdeaFavorites",
    targetOf: ({ id }) => ({ screen: "IdeaDetailsScreen", values: { id } }),
  },
  {
    name: "posts",
    kind: "organization",
    path: "organizationsContent/contentApi/getFavoritesContents/",
    titleKey: "title",
    hasPages: true,
    emptyMessage: "no_content_found",
    targetOf: ({ id }) => ({ screen: "PortalPostsViewerScreen", values: { postIds: [id], title: "" } }),
  },
];

/** A page of them. */
export async function readFavorites(
  { path, titleKey, hasPages }: FavoriteSection,
  page: number,
  signal: AbortSignal,
): Promise<Favorite[]> {
  const query = hasPages ? { page } : { lastId: page > 1 ? page : undefined };
  const { json } = await serviceRegistry
    .get(ApiClient)
    .getApiRequest(buildApiUrl(path, { lang: true }), { query, signal });
  return readAnswerList(json, (favorite) => {
    const id = favorite.integer("id");
    return id === undefined ? undefined : { id, title: favorite.text(titleKey) ?? "" };
  });
}
