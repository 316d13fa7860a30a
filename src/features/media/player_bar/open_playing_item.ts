import { appNavigator } from "../../../core/navigation/navigation";
import { audioPlayer } from "../audio/audio_player";

/** Opens the page of what plays, unless a page of its kind is in sight already. */
export function openPlayingItem(): void {
  const page = audioPlayer().state.item?.page;
  const navigator = appNavigator();
  if (page && navigator.topScreen?.name !== page.screen) navigator.openTarget(page);
}
