import type { ReactNode } from "react";
import { text } from "../../l10n/texts";
import { CreateButton } from "../controls/create_button";
import { IconButton } from "../controls/icon_button";
import { Screen } from "../screen/screen";
import { SortBar } from "./sort_bar";
import { type SortableList, useSort } from "./sorted_items";
import styles from "./sorted_list_screen.module.css";

interface Action {
  readonly label: string;
  readonly onPress: () => unknown;
}

interface SortedListScreenProps {
  title?: string;
  /** In the title's place, for screen readers alone. */
  name?: string;
  list: SortableList;
  /** Opens the topics of what is listed. */
  onTopics: () => unknown;
  search?: Action;
  /** Adds to what is listed. */
  create?: Action;
  children: ReactNode;
}

/** The frame of a screen that lists what users have sent, in an order of choice. */
export const SortedListScreen = ({
  title,
  name,
  list,
  onTopics,
  search,
  create,
  children,
}: SortedListScreenProps) => (
  <Screen
    title={title}
    name={name}
    actions={search && <IconButton icon="search" size={26} {...search} />}
    footer={
      <SortBar
        label={text("topic")}
        onPress={onTopics}
        sort={useSort(list)}
        onSort={(sort) => list.sortBy(sort)}
      />
    }
  >
    <div className={styles.page}>
      {children}
      {create && <CreateButton {...create} />}
    </div>
  </Screen>
);
