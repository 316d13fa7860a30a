import type { RequestHolder } from "../../core/state/request_holder";
import { text } from "../../l10n/texts";
import { EmptyView } from "../feedback/empty_view";
import { LoadedView } from "../feedback/loaded_view";
import { List } from "./list";
import { Placeholder } from "./placeholder";
import { Repeat } from "./repeat";
import { Row } from "./row";

interface TopicListProps<Topic> {
  topics: RequestHolder<readonly Topic[]>;
  label: string;
  onOpen: (topic: Topic) => unknown;
}

/** What the items of a list are about. */
export const TopicList = <Topic extends { readonly id: number; readonly name: string }>({
  topics,
  label,
  onOpen,
}: TopicListProps<Topic>) => (
  <LoadedView
    holder={topics}
    placeholder={
      <Repeat count={5} gap={10} inset={22}>
        <Placeholder shape="countRow" />
      </Repeat>
    }
  >
    {(items) =>
      items.length === 0 ? (
        <EmptyView message={text("no_topic_found")} />
      ) : (
        <List
          items={items}
          label={label}
          itemKey={({ id }) => id}
          renderItem={(topic) => (
            <Row
              icon="folder"
              iconColor="var(--accent-teal)"
              title={topic.name}
              padding="20px 16px"
              onPress={() => onOpen(topic)}
            />
          )}
          gap={10}
          inset={22}
        />
      )
    }
  </LoadedView>
);
