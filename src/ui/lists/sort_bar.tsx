import { text } from "../../l10n/texts";
import { ListButtonBar } from "../controls/list_button_bar";
import { TopicTab } from "../controls/topic_tab";
import { type ListSort, listSorts, sortNames } from "./list_sort";

interface SortBarProps {
  /** Of the button that opens what the list is made of. */
  label: string;
  onPress: () => unknown;
  sorts?: readonly ListSort[];
  sort: ListSort;
  onSort: (sort: ListSort) => void;
}

/** The bar at the lower edge of a list that can be had in several orders. */
export const SortBar = ({ label, onPress, sorts = listSorts, sort, onSort }: SortBarProps) => (
  <ListButtonBar label={label} onPress={onPress}>
    {sorts.map((one) => (
      <TopicTab key={one} label={text(sortNames[one])} selected={one === sort} onPress={() => onSort(one)} />
    ))}
  </ListButtonBar>
);
