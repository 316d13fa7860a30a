import { useState } from "react";
import { text } from "../../../l10n/texts";
import { Text } from "../../../ui/controls/text";
import { showAppDialog } from "../../../ui/feedback/show_dialog";
import { TitledDialog } from "../../../ui/feedback/titled_dialog";
import { useRoute } from "../../../ui/screen/route_context";
import { noPlaceChosen, type PlaceChoice, readChosenPlaces } from "../place_chooser/place_choice";
import { PlaceChooser } from "../place_chooser/place_chooser";
import type { QuranTextSearchHolder } from "./quran_text_search_holder";
import type { SearchScope } from "./search_scope";
import styles from "./show_scope_dialog.module.css";

/** Lets the user narrow the search to a page, or to some suras, hezb or juz. */
export const showScopeDialog = (holder: QuranTextSearchHolder) =>
  showAppDialog(() => <ScopeDialog holder={holder} />);

function ScopeDialog({ holder }: { holder: QuranTextSearchHolder }) {
  const dialog = useRoute();
  const [choice, setChoice] = useState(() => choiceOf(holder.state.scope));
  const confirm = () => {
    const numbers = readChosenPlaces(choice);
    if (!numbers) return;
    dialog.close();
    void holder.chooseScope({ kind: choice.kind, numbers });
  };
  return (
    <TitledDialog icon="search" title="جستجو در:" actionLabel={text("confrimSave")} onAction={confirm}>
      <Text color="secondary">
        {text("the_searched_phrase_can_be_filtered_by_verse_surah_or_specific_page")}
      </Text>
      <div className={styles.chooser}>
        <PlaceChooser choice={choice} onChange={setChoice} />
      </div>
    </TitledDialog>
  );
}

function choiceOf({ kind, numbers }: SearchScope): PlaceChoice {
  if (numbers.length === 0) return noPlaceChosen;
  return { ...noPlaceChosen, kind, [kind]: kind === "page" ? String(numbers[0]) : numbers };
}
