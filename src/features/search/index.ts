// What other features use of the search.
export { SectionHits } from "./section_results/section_hits";
export { askSection } from "./sources/search_service";
