import { text } from "../../../l10n/texts";
import { IconButton } from "../../../ui/controls/icon_button";
import type { AudioPlayerService } from "../audio/audio_player_service";
import { usePlayerState } from "../audio/use_player_state";

interface MuteControlProps {
  player: AudioPlayerService;
  color: string;
}

/** Silences whatever the player plays, until it is tapped again here or elsewhere. */
export function MuteControl({ player, color }: MuteControlProps) {
  const muted = usePlayerState(player, (state) => state.muted);
  return (
    <IconButton
      icon={muted ? "volume_down" : "volume_up"}
      label={text(muted ? "with_sound" : "mute")}
      size={18}
      color={color}
      onPress={() => player.toggleMute()}
    />
  );
}
