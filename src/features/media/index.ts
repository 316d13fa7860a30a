export type { AudioItem } from "./audio/audio_item";
export type { AudioItemState } from "./audio/audio_item_holder";
export { audioPlayer } from "./audio/audio_player";
export { useAudioItem } from "./audio/use_audio_item";
export { type Clip, ClipPlayer } from "./clips/clip_player";
export { MicRecordingControl } from "./recording/mic_recording_control";
export { VoiceRecorderController } from "./recording/voice_recorder_controller";
export { startSounding } from "./start_sounding";
