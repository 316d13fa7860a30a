import { useState } from "react";
import { text } from "../../../l10n/texts";
import { SearchField } from "../../../ui/inputs/search_field";
import { Tabs } from "../../../ui/inputs/tabs";
import { ListPage } from "../../../ui/lists/list_page";
import { Screen } from "../../../ui/screen/screen";
import { useFreshFavorites } from "../favorites/use_prayer_favorite";
import { TitlesSizeButton } from "../lists/book_page";
import { OfflinePackageInstallButton } from "../packages/offline_package_install_button";
import { bookLooks } from "../records/book_looks";
import { bookOf, type SearchedTexts } from "../sources/searched_texts";
import { FoundTexts } from "./found_texts";

/** With fewer letters nothing is searched. */
const fewestLetters = { pray: 2, mafatih: 2, sahifeh: 1, sahifehKamel: 1, nahjol: 1 };

/** The editions of the Sahifa are searched together, each in a tab. */
const editions = ["sahifeh", "sahifehKamel"] as const;

/** Searches the titles of a prayer book. */
export function PrayerSearchScreen({ args }: { args: SearchedTexts }) {
  useFreshFavorites();
  const [typed, setTyped] = useState("");
  const book = bookOf(args);
  const [tab, setTab] = useState(args.kind === "sahifehKamel" ? 1 : 0);
  const name = text(bookLooks[book].name);
  const words = typed.trim();
  const wanted = words.length < fewestLetters[args.kind] ? "" : words;
  return (
    <Screen
      title={text("search_in_list", name)}
      actions={
        <>
          {args.kind !== "nahjol" && <OfflinePackageInstallButton book={book} />}
          <TitlesSizeButton />
        </>
      }
    >
      <ListPage
        head={
          <SearchField
            flush
            autoFocus
            delay={1000}
            onChange={setTyped}
            onSubmit={setTyped}
            onClear={() => setTyped("")}
          />
        }
      >
        {book === "sahifeSajadiye" ? (
          <Tabs
            inset={22}
            label={name}
            selected={tab}
            onSelect={setTab}
            tabs={editions.map((kind) => ({
              title: text(kind === "sahifeh" ? "sahifeh_jamea" : "sahifeh_kamelea"),
              content: <FoundTexts texts={{ kind }} words={wanted} />,
            }))}
          />
        ) : (
          <FoundTexts texts={args} words={wanted} />
        )}
      </ListPage>
    </Screen>
  );
}
