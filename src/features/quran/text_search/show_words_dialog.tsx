import { useMemo, useState } from "react";
import { assetDatabases } from "../../../core/database/asset_databases";
import { openPrebuiltDatabase } from "../../../core/database/open_databases";
import { RequestHolder } from "../../../core/state/request_holder";
import { containsText } from "../../../l10n/contains_text";
import { versePattern } from "../../../l10n/quran_words";
import { text } from "../../../l10n/texts";
import { LoadedView } from "../../../ui/feedback/loaded_view";
import { showAppDialog } from "../../../ui/feedback/show_dialog";
import { TitledDialog } from "../../../ui/feedback/titled_dialog";
import { CheckBox } from "../../../ui/inputs/check_box";
import { SearchField } from "../../../ui/inputs/search_field";
import { List } from "../../../ui/lists/list";
import { useRoute } from "../../../ui/screen/route_context";
import { useHolder } from "../../../ui/screen/use_holder";
import type { QuranTextSearchHolder } from "./quran_text_search_holder";
import styles from "./show_words_dialog.module.css";

/** Lets the user search for words out of the Quran. */
export const showWordsDialog = (holder: QuranTextSearchHolder) =>
  showAppDialog(() => <WordsDialog holder={holder} />);

async function loadWords(): Promise<string[]> {
  const database = await openPrebuiltDatabase(assetDatabases.quran);
  const rows = await database.query<{ word: string }>("SELECT word FROM verse_words ORDER BY id");
  return rows.map(({ word }) => word);
}

function WordsDialog({ holder }: { holder: QuranTextSearchHolder }) {
  const dialog = useRoute();
  const words = useHolder(() => new RequestHolder(loadWords));
  const [chosen, setChosen] = useState<ReadonlySet<string>>(new Set());
  const [wanted, setWanted] = useState("");
  const toggle = (word: string) => {
    const others = new Set(chosen);
    if (!others.delete(word)) others.add(word);
    setChosen(others);
  };
  const confirm = () => {
    dialog.close();
    void holder.chooseWords([...chosen]);
  };
  return (
    <TitledDialog
      icon="search"
      title={text("search_arabic_words")}
      actionLabel={text("confirm_save")}
      onAction={confirm}
    >
      <div className={styles.words}>
        <SearchField
          flush
          emptiesOnBack
          hint={text("search_the_phrase")}
          onChange={setWanted}
          onClear={() => setWanted("")}
          onSubmit={() => holder.search()}
        />
        <div className={styles.list} data-scrolls-lists>
          <LoadedView holder={words}>
            {(words) => <WordList words={words} wanted={wanted} chosen={chosen} onToggle={toggle} />}
          </LoadedView>
        </div>
      </div>
    </TitledDialog>
  );
}

interface WordListProps {
  words: readonly string[];
  wanted: string;
  chosen: ReadonlySet<string>;
  onToggle: (word: string) => void;
}

function WordList({ words, wanted, chosen, onToggle }: WordListProps) {
  const found = useMemo(() => words.filter(containsText(wanted, versePattern)), [words, wanted]);
  return (
    <List
      items={found}
      itemKey={(word) => word}
      renderItem={(word) => (
        <CheckBox checked={chosen.has(word)} offFill="var(--card-surface)" onChange={() => onToggle(word)}>
          {word}
        </CheckBox>
      )}
      label={text("search_arabic_words")}
      gap={7}
      rowHeight={50}
    />
  );
}
