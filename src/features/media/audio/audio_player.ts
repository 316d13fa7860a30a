import { createElement } from "react";
import { handleGlobalException } from "../../../core/logging/handle_global_exception";
import { serviceRegistry } from "../../../core/registry/service_registry";
import { text } from "../../../l10n/texts";
import { createAudio } from "../../../platform/audio/create_audio";
import { receiveSessionControls, showMediaSession } from "../../../platform/media_session/media_session";
import { showToastMessage } from "../../../ui/feedback/toast";
import { playerBar } from "../../../ui/screen/screen";
import { findPlayableFile } from "../../downloads";
import { AudioPlayerService } from "./audio_player_service";
import { isOn } from "./audio_status";
import { sessionControls } from "./session_controls";

/** The seconds that the buttons beside play go back and forward, in milliseconds. */
export const skipStep = 10_000;

/** The app's player. It begins with the first view that needs it, so that the start does without its code. */
export function audioPlayer(): AudioPlayerService {
  serviceRegistry.registerLazyIfAbsent(AudioPlayerService, startAudioPlayer);
  return serviceRegistry.get(AudioPlayerService);
}

function startAudioPlayer(): AudioPlayerService {
  const player = new AudioPlayerService(
    createAudio,
    findPlayableFile,
    (failure, { offlineHint = "connect_to_the_internet_to_play_audio" }) =>
      showToastMessage(text(failure === "offline" ? offlineHint : "error_occurred")),
  );
  player.subscribe(() => showOnLockScreen(player));
  const unsubscribe = player.subscribe(() => {
    unsubscribe();
    showPlayerBar(player).catch(handleGlobalException);
  });
  receiveSessionControls(sessionControls(player), skipStep);
  // The last moment that a page has for certain before the phone ends it.
  document.addEventListener("visibilitychange", () => document.hidden && player.savePlace());
  return player;
}

async function showPlayerBar(player: AudioPlayerService): Promise<void> {
  const { CompactPlayerBar } = await import("../player_bar/compact_player_bar");
  playerBar.value = () => createElement(CompactPlayerBar, { player });
}

function showOnLockScreen({ state: { item, status, ...state } }: AudioPlayerService): void {
  showMediaSession(item && status !== "stopped" ? { ...item, ...state, playing: isOn(status) } : undefined);
}
