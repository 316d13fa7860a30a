// What other features use of the account. They open its screens by their names in `screens.ts`.
export { confirmSignOut } from "./sign_out/confirm_sign_out";

/** A page of the main page, which begins without its code. */
export const loadProfilePage = async () => (await import("./profile/profile_page")).ProfilePage;
