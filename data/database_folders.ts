/** Where the prepared databases lie. Samples go with the stand-in of the service, so builds for users have none. */
export const databaseFolders = {
  forUsers: new URL("../.cache/databases/for_users/", import.meta.url),
  withSamples: new URL("../.cache/databases/with_samples/", import.meta.url),
};
