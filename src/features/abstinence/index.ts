// What other features use of the forty days of abstinence. They open its screens by their names in `screens.ts`.
export { readProgramme } from "./records/programme";
