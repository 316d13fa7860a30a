import type { AudioItem } from "./audio_item";
import type { AudioState } from "./audio_player_service";
import { isOn } from "./audio_status";

const key = "cut_off_sound";

/** Notes what plays in this window while its page ends: the page that comes in its place may go on with it. */
export function noteCutOffSound({ item, status }: AudioState): void {
  if (isOn(status)) sessionStorage.setItem(key, JSON.stringify(item));
}

export function takeCutOffSound(): AudioItem | undefined {
  const noted = sessionStorage.getItem(key);
  sessionStorage.removeItem(key);
  return noted === null ? undefined : JSON.parse(noted);
}
