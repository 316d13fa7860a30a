import type { ReactNode } from "react";
import { pushScreenRoute } from "../../../core/navigation/navigation";
import { text } from "../../../l10n/texts";
import { CreateButton } from "../../../ui/controls/create_button";
import { IconButton } from "../../../ui/controls/icon_button";
import { ListButtonBar } from "../../../ui/controls/list_button_bar";
import { TopicTab } from "../../../ui/controls/topic_tab";
import { Screen } from "../../../ui/screen/screen";
import { openAskScreen } from "../ask/open_ask_screen";
import type { DoubtFilter } from "../data/doubt_repository";
import styles from "./doubt_frame.module.css";

interface DoubtFrameProps {
  sort: DoubtFilter["sort"];
  onSort: (sort: DoubtFilter["sort"]) => void;
  /** The search and the topics of the page. */
  categoryId?: number;
  onTopics: () => unknown;
  children: ReactNode;
}

/** The frame of the pages that list questions: their search, their sort orders, and the button to ask one. */
export const DoubtFrame = ({ sort, onSort, categoryId, onTopics, children }: DoubtFrameProps) => (
  <Screen
    actions={
      <IconButton
        icon="search"
        size={26}
        label={text("doubt_search")}
        onPress={() => pushScreenRoute("DoubtSearchScreen", { categoryId })}
      />
    }
    footer={
      <ListButtonBar label={text("topic")} onPress={onTopics}>
        {sorts.map(([order, title]) => (
          <TopicTab key={order} label={text(title)} selected={order === sort} onPress={() => onSort(order)} />
        ))}
      </ListButtonBar>
    }
  >
    <div className={styles.page}>
      {children}
      <CreateButton label={text("create_doubts")} onPress={openAskScreen} />
    </div>
  </Screen>
);

const sorts = [
  ["newest", "newest"],
  ["chosen", "top"],
  ["mostViewed", "most_viewed"],
] as const;
