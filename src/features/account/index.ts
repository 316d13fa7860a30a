// What other features use of the account. They open its screens by their names in `screens.ts`.
export { confirmSignOut } from "./sign_out/confirm_sign_out";
