import { pushScreenRoute } from "../../../core/navigation/navigation";
import { text } from "../../../l10n/texts";
import { ListPage } from "../../../ui/lists/list_page";
import { Row } from "../../../ui/lists/row";
import { SortedListScreen } from "../../../ui/lists/sorted_list_screen";
import { useRoute } from "../../../ui/screen/route_context";
import { useHolder } from "../../../ui/screen/use_holder";
import { openAskScreen } from "../ask/open_ask_screen";
import { DoubtBanner } from "../doubt_banner";
import { DoubtList } from "../list/doubt_list";
import { DoubtListView } from "../list/doubt_list_view";
import type { DoubtCategory } from "../records/doubt";

/** The questions of one topic. The topics themselves lie under this page. */
export function DoubtTopicScreen({ args: topic }: { args: DoubtCategory }) {
  const route = useRoute();
  const list = useHolder(() => new DoubtList({ categoryId: topic.id }));
  return (
    <SortedListScreen
      list={list}
      onTopics={() => route.close()}
      search={{
        label: text("doubt_search"),
        onPress: () => pushScreenRoute("DoubtSearchScreen", { categoryId: topic.id }),
      }}
      create={{ label: text("create_doubts"), onPress: openAskScreen }}
    >
      <ListPage
        head={
          <>
            <DoubtBanner title={text("doubt_topics")} />
            <Row
              icon="folder"
              iconColor="var(--accent-teal)"
              title={topic.name}
              arrow={false}
              padding="14px 16px"
            />
          </>
        }
      >
        <DoubtListView list={list} label={topic.name} />
      </ListPage>
    </SortedListScreen>
  );
}
