import { text } from "../../../l10n/texts";
import { EmptyView } from "../../../ui/feedback/empty_view";
import { ListPage } from "../../../ui/lists/list_page";
import { PagedList } from "../../../ui/lists/paged_list";
import { Placeholder } from "../../../ui/lists/placeholder";
import { Screen } from "../../../ui/screen/screen";
import { RememberedTextRow, RememberedTextsBanner } from "../lists/remembered_texts";
import { lastSeenTitle, openLastSeen, useLastSeen } from "./use_last_seen";

/** The texts of the prayer books that were read last. */
export function PrayerLastSeenScreen() {
  const records = useLastSeen();
  return (
    <Screen>
      <ListPage head={<RememberedTextsBanner title={text("my_last_seen_list")} icon="folder" />}>
        <PagedList
          pages={records}
          label={text("my_last_seen_list")}
          gap={10}
          inset={22}
          rowHeight={62}
          placeholder={<Placeholder shape="favorite" />}
          empty={<EmptyView message={text("empty_list")} />}
          renderItem={(record) => (
            <RememberedTextRow title={lastSeenTitle(record)} onPress={() => openLastSeen(record)} />
          )}
        />
      </ListPage>
    </Screen>
  );
}
