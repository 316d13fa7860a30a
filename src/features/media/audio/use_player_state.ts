import { useSyncExternalStore } from "react";
import { audioPlayer } from "./audio_player";
import type { AudioState } from "./audio_player_service";

/** One value of the player's state; the component is drawn again when that value changes. */
export function usePlayerState<Value>(read: (state: AudioState) => Value): Value {
  const player = audioPlayer();
  return useSyncExternalStore(player.subscribe, () => read(player.state));
}

/** The link of what the player holds, whether that sounds or not. */
export const useHeldLink = (): string | undefined => usePlayerState(({ item }) => item?.link);
