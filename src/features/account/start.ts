// What the main page needs of the account, apart from `index.ts`, whose code a start would load as a whole.
/** A page of the main page, which begins without its code. */
export const loadProfilePage = async () => (await import("./profile/profile_page")).ProfilePage;
