// What other features use of the ideas. They open its screens by their names in `screens.ts`.
export { ideaSync } from "./data/idea_sync";
export { IdeaCard } from "./list/idea_card";
export { readIdea } from "./records/idea";
