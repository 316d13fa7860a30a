import { text } from "../../../l10n/texts";
import { ListPage } from "../../../ui/lists/list_page";
import type { ListSort } from "../../../ui/lists/list_sort";
import { Row } from "../../../ui/lists/row";
import { useSort } from "../../../ui/lists/sorted_items";
import { SortedListScreen } from "../../../ui/lists/sorted_list_screen";
import { useRoute } from "../../../ui/screen/route_context";
import { useHolder } from "../../../ui/screen/use_holder";
import { openIdeaForm } from "../form/open_idea_form";
import { IdeaList } from "../list/idea_list";
import { IdeaListView } from "../list/idea_list_view";
import type { IdeaTopic } from "../records/idea";

export interface IdeaTopicArguments {
  readonly topic: IdeaTopic;
  readonly sort: ListSort;
}

/**
 * The ideas of one topic. The topics themselves lie under this page: whoever goes there from here brings his order along.
 */
export function IdeaTopicScreen({ args: { topic, sort: firstSort } }: { args: IdeaTopicArguments }) {
  const route = useRoute<ListSort>();
  const list = useHolder(() => new IdeaList({ categoryId: topic.id }, firstSort));
  const sort = useSort(list);
  return (
    <SortedListScreen
      title={text("idea_topics")}
      list={list}
      onTopics={() => route.close(sort)}
      create={{ label: text("submit_idea"), onPress: openIdeaForm }}
    >
      <ListPage
        head={
          <Row
            icon="folder"
            iconColor="var(--accent-teal)"
            title={topic.name}
            note={topic.ideaCount === undefined ? undefined : `${topic.ideaCount} ${text("ideas")}`}
            arrow={false}
            padding="14px 16px"
          />
        }
      >
        <IdeaListView list={list} label={topic.name} walks={sort === "newest"} />
      </ListPage>
    </SortedListScreen>
  );
}
