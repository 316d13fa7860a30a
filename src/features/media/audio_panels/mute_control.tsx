import { text } from "../../../l10n/texts";
import { IconButton } from "../../../ui/controls/icon_button";
import { audioPlayer } from "../audio/audio_player";
import { usePlayerState } from "../audio/use_player_state";

/** Silences whatever the player plays, until it is tapped again here or elsewhere. */
export function MuteControl({ color }: { color: string }) {
  const muted = usePlayerState((state) => state.muted);
  return (
    <IconButton
      icon={muted ? "volume_down" : "volume_up"}
      label={text(muted ? "with_sound" : "mute")}
      size={18}
      color={color}
      onPress={() => audioPlayer().toggleMute()}
    />
  );
}
