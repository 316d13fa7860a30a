import { text } from "../../../l10n/texts";
import type { Option } from "../../../ui/inputs/option_boxes";
import type { SearchSection } from "./search_section";

type FilterValue = string | number;

/** A list of options that narrows the search of a section. At least one is always chosen. */
export interface FilterGroup {
  /** The name of the parameter that takes what is chosen. */
  readonly key: string;
  readonly title: string;
  readonly options: readonly Option<FilterValue>[];
  readonly chosen: readonly FilterValue[];
  /** Only one option can be chosen. */
  readonly isSingle?: boolean;
  /** The options are pages in their order, chosen from one to another. */
  readonly isRange?: boolean;
  /** An option of another group. As long as it is not chosen, this group counts for nothing. */
  readonly dependsOn?: FilterValue;
}

/** What a section is narrowed by. */
export interface SectionFilter {
  readonly section: SearchSection;
  readonly groups: readonly FilterGroup[];
}

/** A group of which everything is chosen, as at the start. */
export const openGroup = (
  key: string,
  title: string,
  options: FilterGroup["options"],
  dependsOn?: FilterValue,
): FilterGroup => ({ key, title, options, chosen: options.map(({ value }) => value), dependsOn });

export const isNarrowed = ({ chosen, options }: FilterGroup): boolean => chosen.length !== options.length;

/** The groups that count now. */
export const activeGroups = ({ groups }: SectionFilter): FilterGroup[] =>
  groups.filter(
    ({ dependsOn }) => dependsOn === undefined || groups.some(({ chosen }) => chosen.includes(dependsOn)),
  );

/** What is chosen in an active group; nothing where that is everything. */
export function narrowedTo(
  filter: SectionFilter | undefined,
  key: string,
): readonly FilterValue[] | undefined {
  const group = filter && activeGroups(filter).find((one) => one.key === key);
  return group && isNarrowed(group) ? group.chosen : undefined;
}

/** What is chosen in a group, be it everything; nothing without a filter. */
export const chosenIn = (
  filter: SectionFilter | undefined,
  key: string,
): readonly FilterValue[] | undefined => filter?.groups.find((group) => group.key === key)?.chosen;

/** The parameters that a request takes from a filter. */
export const filterParameters = (filter: SectionFilter | undefined): Record<string, readonly FilterValue[]> =>
  Object.fromEntries(
    (filter ? activeGroups(filter) : []).filter(isNarrowed).map(({ key, chosen }) => [key, chosen]),
  );

/** A group's choice in a few words. */
export function describeChoice(group: FilterGroup): string {
  const { options, chosen } = group;
  if (!isNarrowed(group)) return text("all");
  if (group.isRange) return `از ${chosen[0]} تا ${chosen.at(-1)}`;
  return options
    .filter(({ value }) => chosen.includes(value))
    .map(({ label }) => label)
    .join("، ");
}

export const changeGroup = (filter: SectionFilter, group: FilterGroup): SectionFilter => ({
  ...filter,
  groups: filter.groups.map((one) => (one.key === group.key ? group : one)),
});
