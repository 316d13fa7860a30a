import { useState } from "react";
import { text } from "../../../l10n/texts";
import { Banner } from "../../../ui/controls/banner";
import { Tabs } from "../../../ui/inputs/tabs";
import { Screen } from "../../../ui/screen/screen";
import { contentKinds } from "../records/content_kind";
import { FavoriteFolders } from "./favorite_folders";
import styles from "./favorites_page.module.css";
import { SectionFavorites } from "./section_favorites";

interface FavoritesPageProps {
  /** Whether the main page shows it now. */
  active: boolean;
}

/** What the signed-in user has bookmarked, as a page of the home shell. */
export function FavoritesPage({ active }: FavoritesPageProps) {
  const [tab, setTab] = useState(0);
  return (
    <Screen>
      <div className={styles.page}>
        <div className={styles.banner}>
          <Banner
            colors={["#939aa2", "#84878a"]}
            tint="#85888b"
            iconBox="#9199a3"
            title={text("myFavorites")}
            icon="favorite"
            iconSize={22}
          />
        </div>
        <Tabs
          look="strip"
          inset={22}
          label={text("myFavorites")}
          selected={tab}
          onSelect={setTab}
          tabs={[
            ...contentKinds.map((kind, place) => ({
              title: text(kind.name),
              icon: kind.icon,
              content: <FavoriteFolders kind={kind} active={active && place === tab} />,
            })),
            { title: text("sections"), icon: "folder", content: <SectionFavorites /> },
          ]}
        />
      </div>
    </Screen>
  );
}
