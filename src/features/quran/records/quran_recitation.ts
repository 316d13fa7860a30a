/** Somebody who recites the Quran or reads its translation. */
interface QuranReciter {
  readonly id: number;
  readonly name: string;
}

/** What is recited: the Arabic text or its translation, of one page or of the whole place that is read. */
export type QuranAudioKind = "normalReader" | "normalReaderFull" | "statementReader" | "statementReaderFull";

export interface QuranRecitation {
  readonly kind: QuranAudioKind;
  /** The page that it belongs to, or the number of the place. */
  readonly of: number;
  /** As the service gives it. */
  readonly link: string;
  readonly reciter: QuranReciter;
}

/** Whether it goes on beyond one page. */
export const isOfWholePlace = ({ kind }: QuranRecitation): boolean => kind.endsWith("Full");
