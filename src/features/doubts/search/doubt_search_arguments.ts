export interface DoubtSearchArguments {
  /** Searches the questions of one topic alone. */
  readonly categoryId?: number;
}

export interface DoubtSearchResultsArguments extends DoubtSearchArguments {
  readonly words: string;
}
