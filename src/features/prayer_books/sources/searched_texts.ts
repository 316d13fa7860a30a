import { ApiClient } from "../../../core/api/api_client";
import { buildApiUrl, type QueryParameters } from "../../../core/api/api_url";
import type { JsonRecord } from "../../../core/api/json_record";
import type { PrayerBookDatabase } from "../../../core/database/prayer_book_databases";
import { serviceRegistry } from "../../../core/registry/service_registry";
import { type PrayerCollection, prayerCollectionTypes } from "../records/prayer_collection";
import { booksOfKinds, type PrayerKind } from "../records/prayer_kind";
import { completeSahifehType, nahjolTypes } from "./book_indexes";

/** What is searched: the texts of a kind, those of one collection, or of some chapters of Nahj al-Balagha. */
export type SearchedTexts =
  | { readonly kind: "mafatih" | "sahifeh" | "sahifehKamel" }
  | { readonly kind: "nahjol"; readonly types?: readonly number[] }
  | { readonly kind: "pray"; readonly collection: PrayerCollection };

/** The book that these texts belong to. */
export const bookOf = (texts: SearchedTexts): PrayerBookDatabase =>
  texts.kind === "pray" ? texts.collection : booksOfKinds[texts.kind];

const paths: Readonly<Record<PrayerKind, string>> = {
  pray: "search/search/pray",
  mafatih: "search/search/mafatih",
  sahifeh: "search/search/sahife",
  nahjol: "search/search/nahjol/",
  sahifehKamel: "search/search/nahjol/",
};

/** By which the service tells apart what it searches under one path. */
function typesOf(texts: SearchedTexts): readonly (number | undefined)[] {
  switch (texts.kind) {
    case "pray":
      return [prayerCollectionTypes[texts.collection]];
    case "nahjol":
      return texts.types ?? nahjolTypes;
    case "sahifehKamel":
      return [completeSahifehType];
    default:
      return [undefined];
  }
}

/**
 * Lets the service search, for one type at a time: asked without any, it finds the complete Sahifa in Nahj al-Balagha
 * too. Gives an answer for each.
 */
export async function searchInService(
  texts: SearchedTexts,
  query: QueryParameters,
  signal: AbortSignal | undefined,
): Promise<JsonRecord[]> {
  const url = buildApiUrl(paths[texts.kind]);
  const answers = typesOf(texts).map((type) =>
    serviceRegistry.get(ApiClient).getApiRequest(url, { query: { ...query, type }, signal }),
  );
  return (await Promise.all(answers)).map(({ json }) => json);
}
