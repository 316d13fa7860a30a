// What the start needs of the main page, apart from `index.ts`, whose code it would load as a whole.
export { homePageLoaded } from "./home_page/home_page_loaded";
