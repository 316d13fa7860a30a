// What the start needs of the player, apart from `index.ts`, whose code it would load as a whole.
export { takeCutOffSound } from "./audio/cut_off_sound";
