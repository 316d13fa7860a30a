import { useState } from "react";
import type { ScreenTarget } from "../../../core/navigation/navigator";
import { text } from "../../../l10n/texts";
import { type AudioItem, audioPlayer, useHeldLink } from "../../media";
import { type PageRecitation, type ServerQuranPage, serverPageTitle } from "./server_quran_page";

export interface ShownRecitation {
  /** Nothing for a page that nobody recites. */
  readonly chosen: PageRecitation | undefined;
  readonly item: AudioItem | undefined;
  /** Plays it. It counts as chosen once the player has taken it. */
  readonly choose: (recitation: PageRecitation) => Promise<void>;
}

/** The kind of such sounds in the player. */
const serverPageAudioKind = "quran";

/** The recitation of a page: by its first reciter until the user chooses another. `target` opens the page again. */
export function usePageRecitation(page: ServerQuranPage | undefined, target?: ScreenTarget): ShownRecitation {
  const [chosenId, setChosenId] = useState<number>();
  const heldLink = useHeldLink();
  const { recitations = [] } = page ?? {};
  const chosen =
    recitations.find(({ link }) => link === heldLink) ??
    recitations.find(({ id }) => id === chosenId) ??
    recitations[0];
  const makeItem = ({ link, reciter }: PageRecitation): AudioItem => ({
    link,
    title: serverPageTitle(page!),
    subtitle: reciter && `${text("with_voice")} ${reciter}`,
    picture: "/images/quran_image.png",
    kind: serverPageAudioKind,
    page: target,
  });
  const choose = async (recitation: PageRecitation) => {
    if (recitation.id === chosen?.id) return;
    await audioPlayer().toggleAudioItemPlayback(makeItem(recitation));
    if (audioPlayer().state.item?.link === recitation.link) setChosenId(recitation.id);
  };
  return { chosen, item: chosen && makeItem(chosen), choose };
}
