import { useEffect } from "react";
import { text } from "../../l10n/texts";
import { Banner } from "../../ui/controls/banner";
import { EmptyView } from "../../ui/feedback/empty_view";
import { showSignInDialog } from "../../ui/feedback/show_sign_in_dialog";
import { ListPage } from "../../ui/lists/list_page";
import { PagedItems } from "../../ui/lists/paged_items";
import { PagedList } from "../../ui/lists/paged_list";
import { Screen } from "../../ui/screen/screen";
import { useHolder, useHolderState } from "../../ui/screen/use_holder";
import { AnnouncementCard, AnnouncementCardPlaceholder } from "./announcement_card";
import { loadAnnouncementsPage } from "./load_announcements_page";

/** The signed-in user's inbox, newest messages first. */
export function AnnouncementsScreen() {
  const pages = useHolder(() => new PagedItems(loadAnnouncementsPage, undefined, ({ id }) => id));
  const { items, failure } = useHolderState(pages);

  // The first page has the whole screen to say it.
  const mustSignIn = items.length > 0 && failure?.statusCode === 401;
  useEffect(() => {
    if (mustSignIn) showSignInDialog();
  }, [mustSignIn]);

  return (
    <Screen>
      <ListPage
        head={
          <Banner
            colors={["#1dc2be", "#0fd9b2"]}
            tint="#9ff7e9"
            icon="checked_list"
            title={text("my_announce")}
          />
        }
      >
        <PagedList
          pages={pages}
          label={text("my_announce")}
          renderItem={(announcement) => <AnnouncementCard announcement={announcement} />}
          placeholder={<AnnouncementCardPlaceholder />}
          empty={<EmptyView message={text("no_announce")} />}
          rowHeight={150}
          gap={15}
          inset={22}
          refreshable
        />
      </ListPage>
    </Screen>
  );
}
