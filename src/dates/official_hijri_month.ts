/** A month of the official lunar calendar as the server announces it. */
export interface OfficialHijriMonth {
  readonly year: number;
  readonly month: number;
  readonly countDays: number;
  /** The Julian day number of the month's last day. */
  readonly lastDay: number;
}
