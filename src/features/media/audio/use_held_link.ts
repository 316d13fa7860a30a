import { audioPlayer } from "./audio_player";
import { usePlayerState } from "./use_player_state";

/** The link of what the player holds, whether that sounds or not. */
export const useHeldLink = (): string | undefined => usePlayerState(audioPlayer(), ({ item }) => item?.link);
