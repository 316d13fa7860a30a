import { RequestHolder } from "../../../core/state/request_holder";
import { StateHolder } from "../../../core/state/state_holder";
import { text } from "../../../l10n/texts";
import { type AudioItem, audioPlayer } from "../../media";
import { prayerReaderScreens } from "../records/prayer_kind";
import type { PrayerRecitation } from "../records/prayer_recitation";
import type { PrayerText } from "../records/prayer_text";
import { listPrayerRecitations } from "../sources/prayer_texts";

interface PrayerRecitationState {
  readonly chosen?: PrayerRecitation;
  /** The chosen one for the player. */
  readonly item?: AudioItem;
  /** The player is folded away otherwise. */
  readonly isBarOpen: boolean;
}

/** The recitations of a prayer and the one that is chosen. */
export class PrayerRecitationHolder extends StateHolder<PrayerRecitationState> {
  readonly list: RequestHolder<PrayerRecitation[]>;
  readonly #id: number;
  #title = "";

  constructor(id: number) {
    super({ isBarOpen: true });
    this.#id = id;
    this.atClose(audioPlayer().subscribe(this.#follow));
    this.list = new RequestHolder(async (signal) => {
      const recitations = await listPrayerRecitations(id, signal);
      // The voice that the user has taken along plays without a network, too.
      const downloaded = await audioPlayer().findDownloaded(recitations);
      // The reader may open while the prayer is playing.
      const playing = recitations.find(({ link }) => link === audioPlayer().state.item?.link);
      const next = playing ?? downloaded ?? this.state.chosen ?? recitations[0];
      if (next) this.#choose(next);
      return recitations;
    });
  }

  /** The prayer has come: it begins with its own recitation and asks for the others. */
  open({ title, defaultRecitation }: PrayerText): void {
    this.#title = title;
    if (defaultRecitation) this.#choose(defaultRecitation);
    void this.list.load();
  }

  /** Plays a recitation that the user has chosen. It counts as chosen once the player has taken it. */
  async choose(recitation: PrayerRecitation): Promise<void> {
    if (recitation.link !== this.state.chosen?.link) await this.play(recitation);
  }

  async play(recitation: PrayerRecitation): Promise<void> {
    if (!audioPlayer().isAudioItemPlaying(recitation.link))
      await audioPlayer().toggleAudioItemPlayback(this.#makeItem(recitation));
  }

  openBar(isBarOpen: boolean): void {
    this.emit({ ...this.state, isBarOpen });
  }

  override close(): void {
    this.list.close();
    super.close();
  }

  readonly #follow = (): void => {
    const { list } = this;
    const link = audioPlayer().state.item?.link;
    if (link === this.state.chosen?.link || list.state.status !== "success") return;
    const held = list.state.data.find((recitation) => recitation.link === link);
    if (held) this.#choose(held);
  };

  #choose(chosen: PrayerRecitation): void {
    this.emit({ ...this.state, chosen, item: this.#makeItem(chosen) });
  }

  #makeItem({ link, reciter }: PrayerRecitation): AudioItem {
    return {
      link,
      title: this.#title,
      subtitle: reciter && `${text("with_voice")} ${reciter}`,
      picture: "/images/prayer_image.png",
      kind: "prayer",
      offlineHint: "sound_not_available",
      page: { screen: prayerReaderScreens.pray, values: { id: this.#id, goesOn: true } },
    };
  }
}
