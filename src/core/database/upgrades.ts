// What brings the databases up to date. It comes with the first that opens: the main page shows without any.
export { moveLegacyUserDatabase } from "./move_legacy_user_database";
export { upgradeApplicationDatabase } from "./upgrade_application_database";
export { upgradeDownloadDatabase } from "./upgrade_download_database";
