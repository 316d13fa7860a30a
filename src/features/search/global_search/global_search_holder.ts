import { createRequestFailureFromException } from "../../../core/api/api_error";
import type { LoadState } from "../../../core/state/load_state";
import { StateHolder } from "../../../core/state/state_holder";
import type { SectionFilter } from "../records/search_filter";
import type { Findings } from "../records/search_hit";
import { allSections, type SearchSection } from "../records/search_section";
import { searchSection } from "../sources/search_section";

type SectionResults = Readonly<Record<SearchSection, LoadState<Findings>>>;

interface GlobalSearchState {
  /** What is searched for; empty while nothing is. */
  readonly query: string;
  /** The sections that the user has chosen. Without any, all of them are searched. */
  readonly filters: readonly SectionFilter[];
  readonly results: SectionResults;
}

const hitsPerSection = 11;

const nothingSearched = Object.fromEntries(
  allSections.map((section) => [section, { status: "initial" }]),
) as SectionResults;

export const searchedSections = (filters: readonly SectionFilter[]): readonly SearchSection[] =>
  filters.length > 0 ? filters.map(({ section }) => section) : allSections;

/** One search through many parts of the app. Each shows what it has found as soon as it answers. */
export class GlobalSearchHolder extends StateHolder<GlobalSearchState> {
  readonly #running = new Map<SearchSection, AbortController>();

  constructor() {
    super({ query: "", filters: [], results: nothingSearched });
  }

  /** False for a text of one letter, which would find nearly everything and is not searched for. */
  search(text: string): boolean {
    const query = text.trim();
    if (query.length < 2) return false;
    this.emit({ ...this.state, query });
    this.#run(searchedSections(this.state.filters));
    return true;
  }

  /** Forgets the search; the filters stay. */
  clear(): void {
    this.#end(allSections);
    this.emit({ ...this.state, query: "" });
  }

  /** Takes other filters, and searches again where they make a difference. */
  setFilters(filters: readonly SectionFilter[]): void {
    const { filters: earlier, query, results } = this.state;
    const sections = searchedSections(filters);
    this.#end(allSections.filter((section) => !sections.includes(section)));
    this.emit({ ...this.state, filters });
    if (query === "") return;
    const filterOf = (all: readonly SectionFilter[], section: SearchSection) =>
      all.find((filter) => filter.section === section);
    this.#run(
      sections.filter(
        (section) =>
          results[section].status === "initial" || filterOf(filters, section) !== filterOf(earlier, section),
      ),
    );
  }

  /** Searches the sections again that have failed. */
  retry(): void {
    const { filters, results } = this.state;
    this.#run(searchedSections(filters).filter((section) => results[section].status === "error"));
  }

  override close(): void {
    this.#end(allSections);
    super.close();
  }

  #run(sections: readonly SearchSection[]): void {
    this.#end(sections, "loading");
    for (const section of sections) void this.#search(section);
  }

  async #search(section: SearchSection): Promise<void> {
    const running = new AbortController();
    this.#running.set(section, running);
    const { query, filters } = this.state;
    const filter = filters.find((one) => one.section === section);
    const request = { query, filter, count: hitsPerSection, page: 0, signal: running.signal };
    let result: LoadState<Findings>;
    try {
      result = { status: "success", data: await searchSection(section, request) };
    } catch (error) {
      if (running.signal.aborted) return;
      result = { status: "error", ...createRequestFailureFromException(error) };
    }
    if (!running.signal.aborted) this.#show({ [section]: result });
  }

  /** Forgets what the sections have found. Answers that are still on their way would come too late. */
  #end(sections: readonly SearchSection[], status: "initial" | "loading" = "initial"): void {
    for (const section of sections) this.#running.get(section)?.abort();
    this.#show(Object.fromEntries(sections.map((section) => [section, { status }])));
  }

  #show(results: Partial<SectionResults>): void {
    this.emit({ ...this.state, results: { ...this.state.results, ...results } });
  }
}
