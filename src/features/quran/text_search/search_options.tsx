import { text } from "../../../l10n/texts";
import type { IconName } from "../../../ui/controls/icon";
import { LabelButton } from "../../../ui/controls/label_button";
import { Strip } from "../../../ui/lists/strip";
import { useHolderState } from "../../../ui/screen/use_holder";
import type { QuranTextSearchHolder } from "./quran_text_search_holder";
import { showFieldsDialog } from "./show_fields_dialog";
import { showScopeDialog } from "./show_scope_dialog";

/** Where the words are searched for, and how many of them a verse must hold. */
export function SearchOptions({ holder }: { holder: QuranTextSearchHolder }) {
  const { scopeTitle, needsAllWords } = useHolderState(holder);
  const operator = text(needsAllWords ? "all_selected_words_and" : "at_least_one_of_the_selected_words_or");
  return (
    <Strip room={0}>
      <Option label={`جستجو در: ${scopeTitle}`} icon="arrow_down" onPress={() => showScopeDialog(holder)} />
      <Option
        label={`${text("search")} ${operator}`}
        icon="quran_words"
        onPress={() => holder.toggleNeedsAllWords()}
      />
      <Option
        label={`${text("search_from")} ${text("verses_and_translate")}`}
        icon="arrow_down"
        onPress={() => showFieldsDialog(holder)}
      />
    </Strip>
  );
}

const Option = (props: { label: string; icon: IconName; onPress: () => unknown }) => (
  <li>
    <LabelButton
      {...props}
      iconAtEnd
      iconSize={16}
      radius={20}
      background="var(--card-surface)"
      padding="10px 14px"
    />
  </li>
);
