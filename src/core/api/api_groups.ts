/** A group of the service's endpoints, and the segment of the address under which its paths stand. */
export interface ApiGroup {
  readonly segment: "v1" | "api/" | "";
}

/** Sign-in, verification codes, the profile, sign-out. */
export const authApiGroup: ApiGroup = { segment: "v1" };
/** Abstinence programmes, the users' own, their scores and categories. */
export const abstinenceApiGroup: ApiGroup = { segment: "v1" };
/** The search in the prayer books. */
export const prayerSearchApiGroup: ApiGroup = { segment: "v1" };
/** The newest version of the app. */
export const applicationApiGroup: ApiGroup = { segment: "v1" };
/** Books, authors, publishers, book categories. */
export const libraryApiGroup: ApiGroup = { segment: "v1" };
/** Favourites and likes of prayer texts. */
export const prayerFavoritesApiGroup: ApiGroup = { segment: "v1" };
/** Competitions, their questions and answers. */
export const competitionApiGroup: ApiGroup = { segment: "v1" };
/** Contents with their categories, types, filters and portals. */
export const contentApiGroup: ApiGroup = { segment: "v1" };
export const courseApiGroup: ApiGroup = { segment: "v1" };
/** Entries of the dictionary and their categories. */
export const dictionaryApiGroup: ApiGroup = { segment: "v1" };
/** Doubts and their categories. */
export const doubtApiGroup: ApiGroup = { segment: "v1" };
/** Payment links and factors of charity. */
export const paymentApiGroup: ApiGroup = { segment: "v1" };
/** Pinned apps, sections and their apps. */
export const homePageApiGroup: ApiGroup = { segment: "v1" };
/** Ideas with their favourites, likes and category names. */
export const ideaApiGroup: ApiGroup = { segment: "v1" };
/** The devices that take push messages. Its paths carry their own segment. */
export const pushDeviceApiGroup: ApiGroup = { segment: "" };
/** Portals of organisations with their contents, blocks, notifications, favourites and likes. */
export const organizationApiGroup: ApiGroup = { segment: "v1" };
/** Prayer books with their categories, readers, exegesis and offline packages. */
export const prayerBookApiGroup: ApiGroup = { segment: "v1" };
/** Tickets, their messages, chat groups, the number of unseen messages. */
export const ticketApiGroup: ApiGroup = { segment: "v1" };
