// What other features use of the main page. They open its screens by their names in `screens.ts`.
export { AppFace } from "./apps/app_face";
export { openHomeApp } from "./apps/open_home_app";
export { HomeRepository } from "./home_repository";
export { homeSyncHandler } from "./home_sync_handler";
export type { HomeApp } from "./records/home_app";
export { openHomeShortcut } from "./shortcuts/home_shortcuts";
export { showSideDrawer } from "./side_drawer/show_side_drawer";
