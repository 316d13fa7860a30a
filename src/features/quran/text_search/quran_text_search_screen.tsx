import { text } from "../../../l10n/texts";
import { Pressable } from "../../../ui/controls/pressable";
import { ErrorView } from "../../../ui/feedback/error_view";
import { useWaitingNotice } from "../../../ui/feedback/use_waiting_notice";
import { SearchField } from "../../../ui/inputs/search_field";
import { List } from "../../../ui/lists/list";
import styles from "../../../ui/lists/list_page.module.css";
import { Placeholder } from "../../../ui/lists/placeholder";
import { Repeat } from "../../../ui/lists/repeat";
import { Screen } from "../../../ui/screen/screen";
import { useHolder, useHolderState } from "../../../ui/screen/use_holder";
import { MarkStar } from "../marks/mark_star";
import type { FoundVerse, VerseGroup } from "../records/found_verse";
import { VerseGroupCard } from "../verse_groups/verse_group_card";
import { VerseLine } from "../verse_groups/verse_line";
import { QuranTextSearchHolder } from "./quran_text_search_holder";
import ownStyles from "./quran_text_search_screen.module.css";
import { SearchOptions } from "./search_options";
import { SearchedWords } from "./searched_words";
import { showWordsDialog } from "./show_words_dialog";

/** Searches the verses of the Quran and their translation. */
export function QuranTextSearchScreen() {
  const holder = useHolder(() => new QuranTextSearchHolder());
  const { typed, words, results } = useHolderState(holder);
  const search = () => holder.search();
  const hasWords = words.length > 0;
  useWaitingNotice(results.status === "loading");
  return (
    <Screen title={text("quran_list")}>
      <div className={styles.page}>
        <div className={styles.head}>
          <div className={ownStyles.field}>
            <Pressable
              className={ownStyles.words}
              aria-pressed={hasWords}
              onPress={hasWords ? () => holder.leaveWords() : () => showWordsDialog(holder)}
            >
              {text("arabic_symbol")}
            </Pressable>
            {hasWords ? (
              <SearchedWords words={words} onSearch={search} />
            ) : (
              <SearchField
                flush
                autoFocus
                text={typed}
                onTextChange={(typed) => holder.type(typed)}
                onSubmit={search}
              />
            )}
          </div>
        </div>
        <SearchOptions holder={holder} />
        <div className={styles.list}>
          {results.status === "loading" && (
            <Repeat count={5} gap={10} padding="12px 22px">
              <Placeholder shape="folder" />
            </Repeat>
          )}
          {results.status === "error" && <ErrorView message={results.message} onRetry={search} />}
          {results.status === "success" && <Results groups={results.data} />}
        </div>
      </div>
    </Screen>
  );
}

function Results({ groups }: { groups: readonly VerseGroup<FoundVerse>[] }) {
  const count = groups.reduce((sum, { verses }) => sum + verses.length, 0);
  return (
    <div className={styles.page}>
      <div className={ownStyles.count}>
        <h2>{text("search_result_2")}</h2>
        <span>{`${text("search_count")} ${count}`}</span>
      </div>
      <div className={styles.list}>
        <List
          items={groups}
          itemKey={groupKey}
          renderItem={renderGroup}
          label={text("search_result_2")}
          gap={10}
          inset={22}
          rowHeight={64}
        />
      </div>
    </div>
  );
}

const groupKey = ({ number }: VerseGroup<FoundVerse>) => number;
const renderGroup = (group: VerseGroup<FoundVerse>) => (
  <VerseGroupCard
    group={group}
    renderVerse={renderVerse}
    action={<MarkStar kind="sura" number={group.number} />}
  />
);
const renderVerse = (verse: FoundVerse) => (
  <VerseLine key={verse.id} verse={verse} icon="prayer_logo" title={text("vers_of", verse.number)} />
);
