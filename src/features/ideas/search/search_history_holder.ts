import { StateHolder } from "../../../core/state/state_holder";
import {
  addSearchKeyword,
  clearSearchHistory,
  deleteSearchHistoryEntry,
  findSearchHistory,
  type SearchHistoryEntry,
} from "./search_history_entries";

/** The saved keywords that fit what the user is typing. */
export class SearchHistoryHolder extends StateHolder<readonly SearchHistoryEntry[]> {
  #text = "";

  constructor() {
    super([]);
  }

  /** Shows the keywords that contain the text, and all of them for an empty one. */
  async show(text: string): Promise<void> {
    this.#text = text;
    const entries = await findSearchHistory(text);
    // A slow answer to an earlier letter must not replace that to the last one.
    if (text === this.#text) this.emit(entries);
  }

  async add(keyword: string): Promise<void> {
    if (keyword === "") return;
    await addSearchKeyword(keyword);
    await this.show(this.#text);
  }

  async remove(entry: SearchHistoryEntry): Promise<void> {
    await deleteSearchHistoryEntry(entry.id);
    await this.show(this.#text);
  }

  async clear(): Promise<void> {
    await clearSearchHistory();
    await this.show(this.#text);
  }
}
