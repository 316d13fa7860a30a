import { ApiClient } from "../../../core/api/api_client";
import { homePageApiGroup } from "../../../core/api/api_groups";
import { buildApiUrl } from "../../../core/api/api_url";
import { serviceRegistry } from "../../../core/registry/service_registry";
import { type HomeApp, readAppsSection } from "../../home";
import { narrowedTo } from "../records/search_filter";
import { containsText } from "./contains_text";
import type { SearchRequest } from "./search_request";

/** The apps of the main page whose name holds the query, each once. */
export async function searchApps({ query, filter, signal }: SearchRequest): Promise<HomeApp[]> {
  const url = buildApiUrl(homePageApiGroup, "homePage/sectionsApi/getSectoins/");
  const options = { query: { is_absulote: false }, signal };
  const answer = await serviceRegistry.get(ApiClient).getApiRequest(url, options);
  const chosen = narrowedTo(filter, "section_id");
  const matches = containsText(query);
  const found = answer.json
    .records("data", readAppsSection)
    .filter(({ id }) => !chosen || chosen.includes(id))
    .flatMap(({ items }) => items.filter(({ title }) => matches(title)));
  return [...new Map(found.map((app) => [app.id, app])).values()];
}
