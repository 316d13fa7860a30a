import { containsText } from "../../../l10n/contains_text";
import { type HomeApp, HomeRepository } from "../../home";
import { narrowedTo } from "../records/search_filter";
import type { SearchRequest } from "./search_request";

/** The apps of the main page whose name holds the query, each once. Without a network, the page is as last shown. */
export async function searchApps({ query, filter }: SearchRequest): Promise<HomeApp[]> {
  const home = new HomeRepository();
  const { sections } = home.readStoredPage() ?? (await home.fetchPage());
  const chosen = narrowedTo(filter, "section_id");
  const matches = containsText(query);
  const found = sections
    .filter((section) => section.kind === "apps")
    .filter(({ id }) => !chosen || chosen.includes(id))
    .flatMap(({ items }) => items.filter(({ title }) => matches(title)));
  return [...new Map(found.map((app) => [app.id, app])).values()];
}
