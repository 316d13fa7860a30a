import { useState } from "react";
import { text } from "../../../l10n/texts";
import { Chevron } from "../../../ui/controls/chevron";
import { Collapse } from "../../../ui/controls/collapse";
import { Icon } from "../../../ui/controls/icon";
import { Pressable } from "../../../ui/controls/pressable";
import { showToastMessage } from "../../../ui/feedback/toast";
import { Strip } from "../../../ui/lists/strip";
import {
  activeGroups,
  changeGroup,
  describeChoice,
  type FilterGroup,
  isNarrowed,
  type SectionFilter,
} from "../records/search_filter";
import { allSections, titlesOf } from "../records/search_section";
import { chooseInGroup } from "./choose_in_group";
import styles from "./filter_bar.module.css";

interface FilterBarProps {
  filters: readonly SectionFilter[];
  onChange: (filters: readonly SectionFilter[]) => void;
  /** Lets the user choose the sections. */
  onOpen: () => unknown;
}

/** The way to the advanced search and, once sections are chosen, what they are and what they are narrowed by. */
export function FilterBar({ filters, onChange, onOpen }: FilterBarProps) {
  const [isOpen, setOpen] = useState(true);
  const isApplied = filters.length > 0;

  const clear = () => {
    onChange([]);
    showToastMessage("فیلتر پاک شد.");
  };
  const change = async (filter: SectionFilter, group: FilterGroup) => {
    const changed = await chooseInGroup(group);
    if (changed) onChange(filters.map((one) => (one === filter ? changeGroup(filter, changed) : one)));
  };
  const names = filters.map(({ section }) => titlesOf(section).ofFilter ?? titlesOf(section).title);
  const summary = filters.length === allSections.length ? text("all") : names.join("، ");

  return (
    <div className={styles.frame}>
      <div className={styles.bar} data-applied={isApplied || undefined}>
        <Pressable
          className={styles.advanced}
          aria-label={isApplied ? "پاک کردن فیلتر" : undefined}
          onPress={isApplied ? clear : onOpen}
        >
          {!isApplied && text("advancedSearch")}
          <Icon name="settings_3" size={20} />
        </Pressable>
        <div className={styles.summary} inert={!isApplied}>
          <Pressable className={styles.sections} onPress={onOpen}>
            جستجو در: {summary}
          </Pressable>
          <Pressable
            className={styles.toggle}
            aria-label="جزئیات فیلتر"
            aria-expanded={isOpen}
            onPress={() => setOpen(!isOpen)}
          >
            <Chevron open={isOpen} size={20} />
          </Pressable>
        </div>
      </div>
      <div className={styles.details}>
        <Collapse open={isApplied && isOpen}>
          {filters.map((filter, place) => (
            <div key={filter.section} className={styles.section}>
              <span className={styles.name}>{names[place]}</span>
              <Strip edge={10} room={0}>
                {activeGroups(filter).map((group) => (
                  <li key={group.key}>
                    <Pressable
                      className={styles.group}
                      data-narrowed={isNarrowed(group) || undefined}
                      onPress={() => change(filter, group)}
                    >
                      {group.title}: <span className={styles.choice}>{describeChoice(group)}</span>
                    </Pressable>
                  </li>
                ))}
              </Strip>
            </div>
          ))}
        </Collapse>
      </div>
    </div>
  );
}
