import { appNavigator, pushScreenRoute } from "../../../core/navigation/navigation";
import type { ScreenTarget } from "../../../core/navigation/navigator";
import { text } from "../../../l10n/texts";
import { openFile, shownType } from "../../../platform/files/open_file";
import { showToastMessage } from "../../../ui/feedback/toast";
import { showGallery } from "../../../ui/media/gallery";
import { findDownloadedFile } from "../../downloads";
import { audioPlayer } from "../../media";

interface Downloaded {
  readonly link: string;
  /** What the player calls it. */
  readonly label?: string | null;
}

/** Opens what was downloaded from a link, in the app where it can play or show it, or says that it is gone. */
export async function openDownloadedFile(
  { link, label }: Downloaded,
  file: File | undefined | Promise<File | undefined> = findDownloadedFile(link),
): Promise<void> {
  const found = await file;
  if (!found) {
    showToastMessage(text("file_not_exist"));
    return;
  }
  const type = shownType(found);
  switch (type?.split("/")[0]) {
    case "audio":
      return playSound(link, label ?? found.name);
    case "video":
      void pushScreenRoute("FullScreenVideoScreen", { link });
      return;
    case "image": {
      const address = URL.createObjectURL(new Blob([found], { type }));
      void showGallery([address]).closed.then(() => URL.revokeObjectURL(address));
      return;
    }
    default:
      if (!(await openFile(found))) showToastMessage(text("file_not_open"));
  }
}

async function playSound(link: string, title: string): Promise<void> {
  const player = audioPlayer();
  if (player.state.item?.link === link) return player.play();
  const { name, content } = appNavigator().topScreen!;
  // The player's bar leads back to where the sound was opened.
  const page = { screen: name, values: content } as ScreenTarget;
  return player.toggleAudioItemPlayback({ link, title, page });
}
