import type { ReactNode } from "react";
import { pushScreenRoute } from "../../core/navigation/navigation";
import { text } from "../../l10n/texts";
import { Banner } from "../../ui/controls/banner";
import { IconButton } from "../../ui/controls/icon_button";
import { ListPage } from "../../ui/lists/list_page";
import { Screen } from "../../ui/screen/screen";

interface DictionaryFrameProps {
  /** Under the dictionary's name. */
  head?: ReactNode;
  children: ReactNode;
}

/** The frame of the pages where the dictionary is browsed. */
export const DictionaryFrame = ({ head, children }: DictionaryFrameProps) => (
  <Screen
    actions={
      <IconButton
        icon="search"
        size={26}
        label={text("dictionary_search")}
        onPress={() => pushScreenRoute("DictionarySearchScreen")}
      />
    }
  >
    <ListPage
      head={
        <>
          <Banner
            colors={["#ff6d9f", "#5888f7"]}
            tint="#7c97ff"
            title={text("mahdavi_dictionary_v2")}
            icon="book"
          />
          {head}
        </>
      }
    >
      {children}
    </ListPage>
  </Screen>
);
