import { JsonRecord } from "../../../core/api/json_record";
import { appNavigator } from "../../../core/navigation/navigation";
import { audioPlayer } from "../audio/audio_player";

/** Opens the page of what plays, unless it is in sight already. */
export function openPlayingItem(): void {
  const page = audioPlayer().state.item?.page;
  const navigator = appNavigator();
  const shown = navigator.topScreen;
  if (!page) return;
  const isShown = shown?.name === page.screen && idOf(shown.content) === idOf(page.values);
  if (!isShown) navigator.openScreenNamed(page.screen, page.values);
}

const idOf = (values: unknown): number | undefined => new JsonRecord(values).integer("id");
