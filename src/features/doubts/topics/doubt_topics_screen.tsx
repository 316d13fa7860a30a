import { pushScreenRoute } from "../../../core/navigation/navigation";
import { RequestHolder } from "../../../core/state/request_holder";
import { text } from "../../../l10n/texts";
import { LoadedView } from "../../../ui/feedback/loaded_view";
import { List } from "../../../ui/lists/list";
import { ListPage } from "../../../ui/lists/list_page";
import styles from "../../../ui/lists/list_page.module.css";
import { Placeholder } from "../../../ui/lists/placeholder";
import { Repeat } from "../../../ui/lists/repeat";
import { Row } from "../../../ui/lists/row";
import { Screen } from "../../../ui/screen/screen";
import { useHolder } from "../../../ui/screen/use_holder";
import { listDoubtCategories } from "../data/doubt_repository";
import { DoubtBanner } from "../doubt_banner";
import type { DoubtCategory } from "../records/doubt";

/** What the questions are about. */
export function DoubtTopicsScreen() {
  const topics = useHolder(() => new RequestHolder(listDoubtCategories));
  return (
    <Screen>
      <ListPage head={<DoubtBanner title={text("doubt_topics")} />}>
        <LoadedView
          holder={topics}
          placeholder={
            <Repeat count={10} gap={10} padding="10px 22px">
              <Placeholder shape="countRow" />
            </Repeat>
          }
        >
          {(items) => (
            <List
              items={items}
              label={text("doubt_topics")}
              itemKey={({ id }) => id}
              renderItem={renderTopic}
              gap={10}
              inset={22}
              header={<div className={styles.start} />}
              footer={<div className={styles.end} />}
            />
          )}
        </LoadedView>
      </ListPage>
    </Screen>
  );
}

const renderTopic = (topic: DoubtCategory) => (
  <Row
    icon="folder"
    iconColor="var(--accent-teal)"
    title={topic.name}
    padding="20px 16px"
    onPress={() => pushScreenRoute("DoubtTopicScreen", topic)}
  />
);
