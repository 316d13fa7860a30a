import { useState } from "react";
import { pushScreenRoute } from "../../../core/navigation/navigation";
import { RequestHolder } from "../../../core/state/request_holder";
import { text } from "../../../l10n/texts";
import { HomeMenu } from "../../../ui/controls/home_menu";
import { ListPage } from "../../../ui/lists/list_page";
import type { ListSort } from "../../../ui/lists/list_sort";
import { TopicList } from "../../../ui/lists/topic_list";
import { Screen } from "../../../ui/screen/screen";
import { useHolder } from "../../../ui/screen/use_holder";
import { listIdeaTopics } from "../data/idea_repository";
import { IdeaBanner } from "../idea_banner";

/** What the ideas are about. Each topic opens in the order of the list that led here. */
export function IdeaTopicsScreen({ args: firstSort }: { args: ListSort }) {
  const [sort, setSort] = useState(firstSort);
  const topics = useHolder(() => new RequestHolder(listIdeaTopics));
  return (
    <Screen actions={<HomeMenu />}>
      <ListPage head={<IdeaBanner title={`${text("mahdavi_ideas")} - ${text("topics")}`} />}>
        <TopicList
          topics={topics}
          label={text("idea_topics")}
          onOpen={async (topic) =>
            setSort((await pushScreenRoute("IdeaTopicScreen", { topic, sort })) ?? sort)
          }
        />
      </ListPage>
    </Screen>
  );
}
