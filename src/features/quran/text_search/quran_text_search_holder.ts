import type { LoadState } from "../../../core/state/load_state";
import { runRequest } from "../../../core/state/run_request";
import { StateHolder } from "../../../core/state/state_holder";
import { loadSuras } from "../lists/load_listed_places";
import { quranMarks } from "../marks/quran_marks";
import { type FoundVerse, groupVerses, type VerseGroup } from "../records/found_verse";
import { type QuranSearchField, searchQuranVerses } from "./search_quran_verses";
import { describeSearchScope, type SearchScope } from "./search_scope";

interface QuranTextSearchState {
  /** What stands in the field. */
  readonly typed: string;
  /** Searched in place of what is typed, as long as there are any. */
  readonly words: readonly string[];
  readonly needsAllWords: boolean;
  readonly fields: readonly QuranSearchField[];
  readonly scope: SearchScope;
  readonly scopeTitle: string;
  readonly results: LoadState<readonly VerseGroup<FoundVerse>[]>;
}

/** What is searched for in the Quran, and where. Each change of that searches again. */
export class QuranTextSearchHolder extends StateHolder<QuranTextSearchState> {
  #searches = 0;

  constructor() {
    const scope: SearchScope = { kind: "sura", numbers: [] };
    super({
      typed: "",
      words: [],
      needsAllWords: false,
      fields: ["verse", "translate"],
      scope,
      scopeTitle: describeSearchScope(scope, []),
      results: { status: "initial" },
    });
  }

  type(typed: string): void {
    this.emit({ ...this.state, typed });
  }

  toggleNeedsAllWords(): Promise<void> {
    return this.#change({ needsAllWords: !this.state.needsAllWords });
  }

  chooseFields(fields: readonly QuranSearchField[]): Promise<void> {
    return this.#change({ fields });
  }

  async chooseScope(scope: SearchScope): Promise<void> {
    const suras = scope.kind === "sura" ? await loadSuras() : [];
    return this.#change({ scope, scopeTitle: describeSearchScope(scope, suras) });
  }

  /** What is typed counts as the first word. */
  chooseWords(chosen: readonly string[]): Promise<void> {
    const typed = this.state.typed.trim();
    return this.#change({ words: [...new Set(typed ? [typed, ...chosen] : chosen)] });
  }

  /** Goes back to what is typed. */
  leaveWords(): Promise<void> {
    return this.#change({ words: [] });
  }

  async search(): Promise<void> {
    const { typed, words, needsAllWords, fields, scope } = this.state;
    const phrases = words.length > 0 ? words : [typed.trim()].filter(Boolean);
    if (phrases.length === 0) return;
    this.#searches += 1;
    const search = this.#searches;
    const places = { [scope.kind]: scope.numbers };
    await runRequest(
      async () => {
        const [verses] = await Promise.all([
          searchQuranVerses({ phrases, needsAll: needsAllWords, fields, places }),
          quranMarks().load(),
        ]);
        return groupVerses(verses, "sura");
      },
      // A later search has taken its place.
      (results) => search === this.#searches && this.emit({ ...this.state, results }),
    );
  }

  #change(choice: Partial<QuranTextSearchState>): Promise<void> {
    this.emit({ ...this.state, ...choice });
    return this.search();
  }
}
