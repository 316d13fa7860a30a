import { useState } from "react";
import { pushScreenRoute } from "../../../core/navigation/navigation";
import { RequestHolder } from "../../../core/state/request_holder";
import { text } from "../../../l10n/texts";
import { IconButton } from "../../../ui/controls/icon_button";
import { Tabs } from "../../../ui/inputs/tabs";
import { Screen } from "../../../ui/screen/screen";
import { useHolder } from "../../../ui/screen/use_holder";
import { CategoryBrowser } from "../categories/category_browser";
import { ContentRepository } from "../content_repository";
import { ShuffledContents } from "../shuffled_contents";
import { type ContentSection, SectionBanner } from "./section_banner";
import styles from "./section_screen.module.css";

/** The contents of a section, as a list and by category. */
export function ContentSectionScreen({ args: section }: { args: ContentSection }) {
  const [tab, setTab] = useState(0);
  const categories = useHolder(
    () =>
      new RequestHolder((signal) =>
        new ContentRepository().readPortalCategories(section.type, undefined, signal),
      ),
  );
  return (
    <Screen
      actions={
        <IconButton
          icon="search"
          size={26}
          label={text("search")}
          onPress={() => pushScreenRoute("SectionSearchScreen", section)}
        />
      }
    >
      <div className={styles.page}>
        <SectionBanner {...section} />
        <Tabs
          inset={22}
          label={section.title}
          selected={tab}
          onSelect={setTab}
          tabs={[
            {
              title: text("all_posts"),
              content: <ShuffledContents filter={{ portalId: section.type }} label={section.title} />,
            },
            {
              title: text("all_categories"),
              content: (
                <CategoryBrowser
                  categories={categories}
                  active={tab === 1}
                  onOpen={({ id, name }) => pushScreenRoute("ContentCategoryScreen", { id, name, section })}
                />
              ),
            },
          ]}
        />
      </div>
    </Screen>
  );
}
