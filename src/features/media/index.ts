export type { AudioItem } from "./audio/audio_item";
export type { AudioItemState } from "./audio/audio_item_holder";
export { audioPlayer } from "./audio/audio_player";
export { useAudioItem } from "./audio/use_audio_item";
export { startSounding } from "./start_sounding";
