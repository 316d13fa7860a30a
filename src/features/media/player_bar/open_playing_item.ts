import { appNavigator } from "../../../core/navigation/navigation";
import type { AudioPlayerService } from "../audio/audio_player_service";

/** Opens the page of what plays, unless a page of its kind is in sight already. */
export function openPlayingItem(player: AudioPlayerService): void {
  const page = player.state.item?.page;
  const navigator = appNavigator();
  if (page && navigator.topScreen?.name !== page.screen) navigator.openTarget(page);
}
