import type { SessionControls } from "../../../platform/media_session/media_session";
import { lastSounding } from "../start_sounding";
import type { AudioPlayerService } from "./audio_player_service";

/**
 * What the buttons on the lock screen do, and those of headphones. They mean what has sounded last: when that is a video
 * or an azan, the player's own sound stays as it is.
 */
export function sessionControls(player: AudioPlayerService): SessionControls {
  const own = { pause: player.pause, play: () => void player.play() };
  const meant = () => lastSounding() ?? own;
  const isOwn = () => meant().pause === own.pause;
  return {
    play: () => (meant().play ?? own.play)(),
    pause: () => meant().pause(),
    stop: () => (isOwn() ? player.stopAudioPlayback() : meant().pause()),
    seek: (position) => isOwn() && player.seek(position),
    seekBy: (step) => isOwn() && player.seekBy(step),
  };
}
