import { text } from "../../../l10n/texts";
import { Banner } from "../../../ui/controls/banner";
import { EmptyView } from "../../../ui/feedback/empty_view";
import { ListPage } from "../../../ui/lists/list_page";
import styles from "../../../ui/lists/list_page.module.css";
import { PagedList } from "../../../ui/lists/paged_list";
import { Placeholder } from "../../../ui/lists/placeholder";
import { Row } from "../../../ui/lists/row";
import { Screen } from "../../../ui/screen/screen";
import { lastSeenTitle, openLastSeen, useLastSeen } from "./use_last_seen";

/** The texts of the prayer books that were read last. */
export function PrayerLastSeenScreen() {
  const records = useLastSeen();
  return (
    <Screen>
      <ListPage
        head={
          <Banner
            colors={["#458cb5", "#458cb5"]}
            tint="#ffffff"
            title={text("my_last_seen_list")}
            icon="folder"
            iconSize={22}
          />
        }
      >
        <PagedList
          pages={records}
          label={text("my_last_seen_list")}
          gap={10}
          inset={22}
          rowHeight={62}
          placeholder={<Placeholder shape="favorite" />}
          empty={<EmptyView message={text("empty_list")} />}
          footer={<div className={styles.end} />}
          renderItem={(record) => (
            <Row
              icon="prayer_logo"
              iconColor="var(--accent-teal)"
              title={lastSeenTitle(record)}
              padding="18px 16px"
              onPress={() => openLastSeen(record)}
            />
          )}
        />
      </ListPage>
    </Screen>
  );
}
