import { useEffect, useState } from "react";
import { pushScreenRoute } from "../../../core/navigation/navigation";
import { RequestHolder } from "../../../core/state/request_holder";
import { text } from "../../../l10n/texts";
import { Tabs } from "../../../ui/inputs/tabs";
import { useHolder } from "../../../ui/screen/use_holder";
import { BookList } from "../lists/book_list";
import { BookPage } from "../lists/book_page";
import { PartRow } from "../lists/part_row";
import { PrayerRow, prayerKey } from "../lists/prayer_row";
import { listCompleteSahifehEntries, listSahifehCategories } from "../sources/book_indexes";
import { showSahifehIntroduction } from "./show_sahifeh_introduction";

/** Both editions of the Sahifa. */
export function SahifehScreen() {
  const categories = useHolder(() => new RequestHolder(listSahifehCategories));
  const entries = useHolder(() => new RequestHolder(listCompleteSahifehEntries));
  const [tab, setTab] = useState(0);
  const edition = tab === 0 ? "sahifeh" : "sahifehKamel";
  const [isIntroduced, setIntroduced] = useState(false);
  useEffect(() => void showSahifehIntroduction().then(() => setIntroduced(true)), []);
  return (
    <BookPage
      title={text("complete_index_of_sahifa_al_sajjadiya")}
      favorites={edition}
      search={{ kind: edition }}
      lists={[categories, entries]}
      offersPackage={isIntroduced}
    >
      <Tabs
        inset={22}
        selected={tab}
        onSelect={setTab}
        label={text("sahifa_al_sajjadiya")}
        tabs={[
          {
            title: text("sahifeh_jamea"),
            content: (
              <BookList
                holder={categories}
                label={text("sahifeh_jamea")}
                itemKey={prayerKey}
                renderItem={(category, index) => (
                  <PartRow
                    part={category}
                    index={index}
                    detail={category.count ? text("number_of_chapters", category.count) : undefined}
                    onPress={() => pushScreenRoute("SahifehCategoryScreen", { category })}
                  />
                )}
              />
            ),
          },
          {
            title: text("sahifeh_kamelea"),
            content: (
              <BookList
                holder={entries}
                label={text("sahifeh_kamelea")}
                itemKey={prayerKey}
                renderItem={(item) => <PrayerRow kind="sahifehKamel" item={item} />}
              />
            ),
          },
        ]}
      />
    </BookPage>
  );
}
