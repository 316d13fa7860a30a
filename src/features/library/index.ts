// What other features use of the library. They open its screens by their names in `screens.ts`.
export { BookGrid } from "./book_grid";
