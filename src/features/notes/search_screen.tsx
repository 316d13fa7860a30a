import { type ReactNode, useState } from "react";
import { SearchField } from "../../ui/inputs/search_field";
import { ListPage } from "../../ui/lists/list_page";
import { Screen } from "../../ui/screen/screen";

interface SearchScreenProps {
  title: string;
  /** Draws what was found for a text, which is empty at first. */
  children: (wanted: string) => ReactNode;
}

/** Searches what is on the phone while the user types. */
export function SearchScreen({ title, children }: SearchScreenProps) {
  const [wanted, setWanted] = useState("");
  return (
    <Screen title={title}>
      <ListPage
        head={
          <SearchField
            flush
            autoFocus
            delay={500}
            onChange={setWanted}
            onSubmit={(typed) => setWanted(typed.trim())}
            onClear={() => setWanted("")}
          />
        }
      >
        {children(wanted)}
      </ListPage>
    </Screen>
  );
}
