// What other features use of the questions. They open its screens by their names in `screens.ts`.
export { doubtSync } from "./data/doubt_sync";
export { DoubtCard } from "./list/doubt_card";
export { readDoubt } from "./records/doubt";
