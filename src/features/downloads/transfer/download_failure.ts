import { isForWantOfRoom } from "../../../platform/database/database";

/** Why a download ended without its file. The codes are those that `downloadErrorText` knows. */
export const downloadErrors = {
  alreadyRunning: 7,
  noConnection: 8,
  notDownloadable: 9,
  other: 10,
  deviceFull: 11,
} as const;

export class DownloadFailure extends Error {
  override readonly name = "DownloadFailure";
  readonly errorCode: number | undefined;

  constructor(errorCode: number | undefined, options?: ErrorOptions) {
    super(`The download failed with code ${errorCode}`, options);
    this.errorCode = errorCode;
  }
}

/** The code for whatever ended a download, or what was done with its file. */
export function downloadErrorCode(error: unknown): number | undefined {
  if (error instanceof DownloadFailure) return error.errorCode;
  return isForWantOfRoom(error) ? downloadErrors.deviceFull : downloadErrors.other;
}
