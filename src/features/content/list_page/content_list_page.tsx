import { pushScreenRoute } from "../../../core/navigation/navigation";
import { text } from "../../../l10n/texts";
import { useHolder } from "../../../ui/screen/use_holder";
import { ContentGrid } from "../content_grid";
import { createContentFeed } from "./content_feed";
import styles from "./content_list_page.module.css";
import { KindChips } from "./kind_chips";

/** The contents as a page of the home shell: all of them, and a way to each kind. */
export function ContentListPage() {
  const feed = useHolder(createContentFeed);
  return (
    <div className={styles.page}>
      <KindChips onSelect={(kind) => pushScreenRoute("ContentKindTabsPage", { kind })} />
      <div className={styles.contents}>
        <ContentGrid pages={feed} label={text("content")} />
      </div>
    </div>
  );
}
