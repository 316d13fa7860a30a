import type { SectionFilter } from "../records/search_filter";
import { allSections, titlesOf } from "../records/search_section";
import { chooseOptions } from "./choice_dialog";
import { loadSectionFilter } from "./load_section_filter";

/** Lets the user choose which sections are searched. Those that stay keep what they are narrowed by. */
export function chooseSections(
  filters: readonly SectionFilter[],
): Promise<readonly SectionFilter[] | undefined> {
  return chooseOptions({
    title: "جستجو در",
    options: allSections.map((section) => ({ value: section, label: titlesOf(section).title })),
    chosen: filters.map(({ section }) => section),
    finish: (chosen) =>
      Promise.all(
        allSections
          .filter((section) => chosen.includes(section))
          .map((section) => filters.find((one) => one.section === section) ?? loadSectionFilter(section)),
      ),
  });
}
