import { useSyncExternalStore } from "react";
import type { AudioPlayerService, AudioState } from "./audio_player_service";

/** One value of the player's state; the component is drawn again when that value changes. */
export const usePlayerState = <Value>(
  player: AudioPlayerService,
  read: (state: AudioState) => Value,
): Value => useSyncExternalStore(player.subscribe, () => read(player.state));
