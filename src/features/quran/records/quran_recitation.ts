/** Somebody who recites the Quran or reads its translation. */
export interface QuranReciter {
  readonly id: number;
  readonly name: string;
}

/** What is recited: the Arabic text or its translation, of one page or of the whole place that is read. */
export const quranAudioKinds = [
  "normalReader",
  "normalReaderFull",
  "statementReader",
  "statementReaderFull",
] as const;
export type QuranAudioKind = (typeof quranAudioKinds)[number];

export interface QuranRecitation {
  readonly kind: QuranAudioKind;
  /** The page that it belongs to, or the number of the place. */
  readonly of: number;
  readonly link: string;
  readonly reciter: QuranReciter;
}
