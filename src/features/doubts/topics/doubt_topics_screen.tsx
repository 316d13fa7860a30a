import { pushScreenRoute } from "../../../core/navigation/navigation";
import { RequestHolder } from "../../../core/state/request_holder";
import { text } from "../../../l10n/texts";
import { ListPage } from "../../../ui/lists/list_page";
import { TopicList } from "../../../ui/lists/topic_list";
import { Screen } from "../../../ui/screen/screen";
import { useHolder } from "../../../ui/screen/use_holder";
import { listDoubtCategories } from "../data/doubt_repository";
import { DoubtBanner } from "../doubt_banner";

/** What the questions are about. */
export function DoubtTopicsScreen() {
  const topics = useHolder(() => new RequestHolder(listDoubtCategories));
  return (
    <Screen>
      <ListPage head={<DoubtBanner title={text("doubt_topics")} />}>
        <TopicList
          topics={topics}
          label={text("doubt_topics")}
          onOpen={(topic) => pushScreenRoute("DoubtTopicScreen", topic)}
        />
      </ListPage>
    </Screen>
  );
}
