/** Takes the errors that nothing has caught. */
export interface ErrorReporter {
  capture(error: unknown): void;
}

/** Whom a report is about: no more than two ids. */
export interface ReportIdentity {
  readonly userId: number | undefined;
  readonly deviceId: string;
}
