/** A verse, or the opening formula above a sura, whose number is 0. */
export interface QuranVerse {
  readonly id: number;
  readonly sura: number;
  readonly suraName: string;
  /** In its sura. */
  readonly number: number;
  readonly page: number;
  readonly juz: number;
  readonly hezb: number;
  readonly arabicText: string;
  readonly persianText: string;
  /** Shia tradition relates it to the awaited Imam. */
  readonly isMahdavi: boolean;
  /** What it has to do with the Imam. */
  readonly mahdaviDescription: string;
}
