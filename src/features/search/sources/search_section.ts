import { anySignal } from "../../../platform/signals/any_signal";
import type { Findings } from "../records/search_hit";
import type { SearchSection } from "../records/search_section";
import { searchApps } from "./search_apps";
import { searchPrayers } from "./search_prayers";
import { searchQuran } from "./search_quran";
import type { SearchRequest } from "./search_request";
import { searchService } from "./search_service";

/** Milliseconds that a section has for one try, and how often it is tried. */
const patience = 15_000;
const tries = 4;

/** Searches a section, again when it fails or takes too long. */
export async function searchSection(section: SearchSection, request: SearchRequest): Promise<Findings> {
  for (let left = tries - 1; ; left -= 1) {
    const signal = anySignal([request.signal, AbortSignal.timeout(patience)]);
    try {
      return await Promise.race([search(section, { ...request, signal }), rejectWith(signal)]);
    } catch (error) {
      if (left === 0 || request.signal.aborted) throw error;
    }
  }
}

async function search(section: SearchSection, request: SearchRequest): Promise<Findings> {
  switch (section) {
    case "apps":
      return { apps: await searchApps(request), groups: [] };
    case "prayers":
      return { groups: await searchPrayers(request) };
    case "quran":
      return { groups: [{ hits: await searchQuran(request) }] };
    default:
      return { groups: [{ hits: await searchService(section, request) }] };
  }
}

/** The database knows no signal: its answer is not waited for any longer. */
const rejectWith = (signal: AbortSignal): Promise<never> =>
  new Promise((_, reject) => signal.addEventListener("abort", () => reject(signal.reason), { once: true }));
