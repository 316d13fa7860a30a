import type { LoadState } from "../../../core/state/load_state";
import { runRequest } from "../../../core/state/run_request";
import { StateHolder } from "../../../core/state/state_holder";
import {
  type DictionarySubject,
  type DictionaryWordEntry,
  listDictionarySubjects,
  searchDictionaryWords,
} from "../dictionary";

interface Found {
  readonly query: string;
  readonly words: readonly DictionaryWordEntry[];
  readonly subjects: readonly DictionarySubject[];
}

/** Searches the dictionary with each letter typed. What was found before stays until the next results are there. */
export class DictionarySearchHolder extends StateHolder<LoadState<Found>> {
  #query = "";

  constructor() {
    super({ status: "success", data: { query: "", words: [], subjects: [] } });
  }

  async search(query: string): Promise<void> {
    this.#query = query;
    await runRequest(
      () => find(query),
      (step) => step.status !== "loading" && query === this.#query && this.emit(step),
    );
  }

  load(): Promise<void> {
    return this.search(this.#query);
  }
}

async function find(query: string): Promise<Found> {
  if (query === "") return { query, words: [], subjects: [] };
  const [words, subjects] = await Promise.all([searchDictionaryWords(query), listDictionarySubjects(query)]);
  return { query, words, subjects };
}
