import { RequestHolder } from "../../../core/state/request_holder";
import { text } from "../../../l10n/texts";
import { EmptyView } from "../../../ui/feedback/empty_view";
import { LoadedView } from "../../../ui/feedback/loaded_view";
import { List } from "../../../ui/lists/list";
import { Placeholder } from "../../../ui/lists/placeholder";
import { Repeat } from "../../../ui/lists/repeat";
import { Screen } from "../../../ui/screen/screen";
import { useHolder } from "../../../ui/screen/use_holder";
import { listOwnDoubts } from "../data/doubt_repository";
import { renderDoubt } from "../list/doubt_list_view";

/** What the user has asked. */
export function DoubtsHistoryScreen() {
  const doubts = useHolder(() => new RequestHolder(listOwnDoubts));
  return (
    <Screen title={text("doubts_history")}>
      <LoadedView
        holder={doubts}
        placeholder={
          <Repeat count={10} gap={10} inset={22}>
            <Placeholder shape="textCard" />
          </Repeat>
        }
      >
        {(items) =>
          items.length === 0 ? (
            <EmptyView
              icon="question"
              iconSize={60}
              iconColor="var(--icon-grey)"
              message={text("no_history_message")}
            />
          ) : (
            <List
              items={items}
              label={text("doubts_history")}
              itemKey={({ id }) => id}
              renderItem={renderDoubt}
              gap={10}
              inset={22}
              rowHeight={120}
            />
          )
        }
      </LoadedView>
    </Screen>
  );
}
