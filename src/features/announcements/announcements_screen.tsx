import { useEffect } from "react";
import { text } from "../../l10n/texts";
import { Banner } from "../../ui/controls/banner";
import { EmptyView } from "../../ui/feedback/empty_view";
import { showSignInDialog } from "../../ui/feedback/show_sign_in_dialog";
import { PagedItems } from "../../ui/lists/paged_items";
import { PagedList } from "../../ui/lists/paged_list";
import { Screen } from "../../ui/screen/screen";
import { useHolder, useHolderState } from "../../ui/screen/use_holder";
import { AnnouncementCard, AnnouncementCardPlaceholder } from "./announcement_card";
import styles from "./announcements_screen.module.css";
import { loadAnnouncementsPage } from "./load_announcements_page";

/** The signed-in user's inbox, newest messages first. */
export function AnnouncementsScreen() {
  const pages = useHolder(() => new PagedItems(loadAnnouncementsPage, undefined, ({ id }) => id));
  const { items, status, failure } = useHolderState(pages);

  // The first page has the whole screen to say it.
  const mustSignIn = items.length > 0 && failure?.statusCode === 401;
  useEffect(() => {
    if (mustSignIn) showSignInDialog();
  }, [mustSignIn]);

  // What stands in place of the messages has the middle of the screen.
  const hasList = items.length > 0 || status === "initial" || status === "loading";
  return (
    <Screen>
      <div className={styles.heading}>
        <Banner
          colors={["#1dc2be", "#0fd9b2"]}
          tint="#9ff7e9"
          icon="checked_list"
          title={text("my_announce")}
          plate
        />
      </div>
      <PagedList
        pages={pages}
        label={text("my_announce")}
        renderItem={(announcement) => <AnnouncementCard announcement={announcement} />}
        placeholder={<AnnouncementCardPlaceholder />}
        empty={<EmptyView message={text("no_announce")} />}
        header={hasList && <div className={styles.underHeading} />}
        footer={<div className={styles.end} />}
        rowHeight={150}
        gap={15}
        inset={22}
        refreshable
      />
    </Screen>
  );
}
