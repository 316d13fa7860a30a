import type { ReactNode } from "react";
import { text } from "../../l10n/texts";
import { CreateButton } from "../controls/create_button";
import { IconButton } from "../controls/icon_button";
import { ListButtonBar } from "../controls/list_button_bar";
import { TopicTab } from "../controls/topic_tab";
import { Screen } from "../screen/screen";
import type { ListSort } from "./sorted_items";
import styles from "./sorted_list_screen.module.css";

interface Action {
  readonly label: string;
  readonly onPress: () => unknown;
}

interface SortedListScreenProps {
  title?: string;
  /** In the title's place, for screen readers alone. */
  name?: string;
  sort: ListSort;
  onSort: (sort: ListSort) => void;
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
  sort,
  onSort,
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
      <ListButtonBar label={text("topic")} onPress={onTopics}>
        {sorts.map(([order, name]) => (
          <TopicTab key={order} label={text(name)} selected={order === sort} onPress={() => onSort(order)} />
        ))}
      </ListButtonBar>
    }
  >
    <div className={styles.page}>
      {children}
      {create && <CreateButton {...create} />}
    </div>
  </Screen>
);

const sorts = [
  ["newest", "newest"],
  ["chosen", "top"],
  ["mostViewed", "most_viewed"],
] as const;
