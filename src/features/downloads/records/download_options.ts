export type HashAlgorithm = "md5" | "sha1" | "sha256" | "sha512";

/** How a download is dealt with. The rows of the downloads keep it under these names. */
export interface DownloadOptions {
  /** What is looked at before a file counts as complete. */
  readonly healthCheckStrategy: "checkSize" | "checkHashFile" | "both" | null;
  /** Whether a link that was downloaded before is downloaded once more, beside the earlier file. */
  readonly conflictStrategy: "abort" | "duplicate";
  readonly corruptedFileStrategy: "none" | "delete";
  /** Of the expected digest. */
  readonly hashAlgorithm: HashAlgorithm | null;
  /** Off for pages that a server makes at the moment, whose length it doesn't know. */
  readonly allowGetTotalSize: boolean;
}

export const defaultDownloadOptions: DownloadOptions = {
  healthCheckStrategy: null,
  conflictStrategy: "duplicate",
  corruptedFileStrategy: "delete",
  hashAlgorithm: null,
  allowGetTotalSize: true,
};
